import { Component } from '#engine/core/component';

/** Marks a node that copies are made from. What lies inside is no part of the components around it. */
export class Template extends Component {}
