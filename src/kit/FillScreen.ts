import { Component, engine, view } from '#engine';

/** Keeps its node as large as the screen, whatever its parent is. */
export class FillScreen extends Component {
  protected override onAttach(): void {
    this.fill();
  }

  override onEnable(): void {
    engine.events.on('resize', this.fill, this);
    this.fill();
  }

  override onDisable(): void {
    engine.events.off('resize', this.fill, this);
  }

  fill(): void {
    this.node.resize(view.width, view.height);
  }
}
