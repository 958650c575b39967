/**
 * What comes with each named event of the event centre. Every subject declares its own, where it defines their names:
 *
 *     declare module '#cfw/CenterEvents' {
 *       interface CenterEvents {
 *         [eEventMap.menuStateFresh]: number;
 *         [eEventMap.newTableUnlock]: undefined;
 *       }
 *     }
 *
 * From then on whoever tells or hears the event gets that type.
 */
// biome-ignore lint/suspicious/noEmptyInterface: others extend it
export interface CenterEvents {}

/** The same by plain text, so that an enum's members and their values are one. */
type ByText = { [Name in keyof CenterEvents as `${Name}`]: CenterEvents[Name] };

export type DataOf<Name extends string> = `${Name}` extends keyof ByText ? ByText[`${Name}`] : any;

/** Events without data are told by their name alone. */
export type Told<Data> = undefined extends Data ? [data?: Data] : [data: Data];

/** What comes with an event on a model's own list, by the event's id, in the same manner. */
// biome-ignore lint/suspicious/noEmptyInterface: others extend it
export interface ModelEvents {}

type ModelByText = { [Id in keyof ModelEvents as `${Id}`]: ModelEvents[Id] };

export type ModelDataOf<Id> = Id extends string
  ? `${Id}` extends keyof ModelByText
    ? ModelByText[`${Id}`]
    : any
  : any;
