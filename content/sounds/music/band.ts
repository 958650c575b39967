import { room } from '#content/sounds/synth/filters';
import { add, Dice, type Signal, scaled, silence } from '#content/sounds/synth/signal';
import type { Voice } from '#content/sounds/synth/voices';
import { beatsInBar, frequencyOf, type Note } from './score';

export interface Player {
  voice: Voice;
  gain: number;
  notes: Note[];
}

export interface Beat {
  /** Beats from the tune's start. */
  beat: number;
  sound: Signal;
  gain?: number;
}

export interface Tune {
  beatsPerMinute: number;
  bars: number;
  /** How much later the second half of each beat comes, as a share of a beat. */
  swing?: number;
  players: Player[];
  beats: Beat[];
  /** How much the room answers. */
  room?: number;
}

/** Nobody plays like a clock: notes come a little early or late, stronger or softer. */
const loose = 0.007;

/** Plays a tune as a loop: what still sounds at its end is heard at its start. */
export const perform = ({
  beatsPerMinute,
  bars,
  swing = 0,
  players,
  beats,
  room: answer = 0.2,
}: Tune): Signal => {
  const beatSeconds = 60 / beatsPerMinute;
  const band = silence(bars * beatsInBar * beatSeconds);
  const dice = new Dice(20);
  const moment = (beat: number): number => {
    const share = beat % 1;
    const late = share >= 0.5 ? swing * (1 - (share - 0.5) * 2) : swing * share * 2;
    return Math.max(0, (beat + late) * beatSeconds + dice.about(loose));
  };
  const known = new Map<string, Signal>();
  for (const { voice, gain, notes } of players) {
    for (const note of notes) {
      const strength = Math.round(note.strength * (1 + dice.about(0.08)) * 16) / 16;
      const key = `${players.findIndex((player) => player.voice === voice)} ${note.pitch} ${note.beats} ${strength}`;
      let sound = known.get(key);
      if (!sound) {
        sound = voice(frequencyOf(note.pitch), note.beats * beatSeconds, strength);
        known.set(key, sound);
      }
      add(band, sound, moment(note.beat), { gain, wrap: true });
    }
  }
  for (const { beat, sound, gain = 1 } of beats) {
    add(band, sound, moment(beat), { gain: gain * (1 + dice.about(0.12)), wrap: true });
  }
  return scaled(room(band, { amount: answer, seconds: 1.3, loop: true }), 0.5);
};
