import { Component } from '#engine/core/component';

/** A component that draws in its node's place. The renderer asks it for its looks when they have changed. */
export abstract class Visual extends Component {
  protected lookChanged(): void {
    this.node?.lookChanged();
  }

  protected override onAttach(): void {
    this.lookChanged();
  }

  override onEnable(): void {
    this.lookChanged();
  }

  override onDisable(): void {
    this.lookChanged();
  }
}
