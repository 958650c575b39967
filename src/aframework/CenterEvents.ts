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
 * From then on whoever tells or hears the event gets that type. Nobody can tell or hear a name that isn't declared.
 */
// biome-ignore lint/suspicious/noEmptyInterface: others extend it
export interface CenterEvents {}

/** The same by plain text, so that an enum's members and their values are one. */
type ByText = { [Name in keyof CenterEvents as `${Name}`]: CenterEvents[Name] };

export type EventName = keyof CenterEvents | keyof ByText;

export type DataOf<Name extends EventName> = ByText[`${Name}`];

/** Events without data are told by their name alone. */
export type Told<Data> = undefined extends Data ? [data?: Data] : [data: Data];

/** What comes with an event on a model's own list, by the event's id, in the same manner. A code tells the cases apart. */
// biome-ignore lint/suspicious/noEmptyInterface: others extend it
export interface ModelEvents {}

type ModelByText = { [Id in keyof ModelEvents as `${Id}`]: ModelEvents[Id] };

export type ModelEventId = keyof ModelEvents | keyof ModelByText;

export type ModelDataOf<Id extends ModelEventId> = ModelByText[`${Id}`];

export type CodeOf<Data> = Data extends { code: infer Code } ? Code : never;

/** What comes with one of the codes. */
export type CaseOf<Data, Code> = Data extends { code: unknown }
  ? Code extends Data['code']
    ? Omit<Data, 'code'>
    : never
  : never;

/** Cases with nothing but their code are told by that alone. */
export type ToldCase<Data> = object extends Data ? [data?: Data] : [data: Data];
