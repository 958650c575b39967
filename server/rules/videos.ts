import { spItemId } from '#content/tables/goods/ids';
import { menuGetType } from '#content/tables/goods/kinds';
import type { Account, Identity } from './account';
import { type Allowance, allow } from './allowances';
import type { Environment } from './environment';
import { grant } from './goods';
import { newId } from './newId';
import { owns } from './owns';
import { demand, videoNotProven } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { isVip } from './vip';

/** More than a player can have open; the oldest ones go. */
const mostProofs = 20;

export interface VideoState {
  /** Ids issued for a watched video or a spent ad ticket that haven't paid yet. */
  proofs: string[];
  /** How many ad tickets were spent for a proof, by proof. */
  tickets: Record<string, number>;
  /** Rewards paid by videos this week. */
  weekCount: number;
  /** Videos watched towards hiring a member of the staff, by staff id. */
  hires: Record<number, number>;
  /** How many more videos may fill the house. */
  fullHouses: Allowance;
}

/** The two kinds of scenes whose videos pay by being reported; all others pay with the request that they boost. */
const fullHouse = 'Polular_Max_Ad';
const hire = /^Unlock_Npc_(\d+)$/;

/** A video and the rush hour that it brings take their time. */
const fullHousePace = { perMinute: 2, gathering: 1 };

/** An id that pays for one reward: for a watched video, or for ad tickets. */
export function issueProof({ videos }: Account, env: Environment, tickets = 0): string {
  const id = newId(env);
  videos.proofs = [...videos.proofs, id].slice(-mostProofs);
  if (tickets > 0) videos.tickets[id] = tickets;
  return id;
}

/** The game uses a ticket's proof at once. One that is left never reached it: the line had broken. */
function returnTickets(turn: Turn): void {
  const { videos } = turn.account;
  const lost = videos.proofs.filter((id) => id in videos.tickets);
  videos.proofs = videos.proofs.filter((id) => !lost.includes(id));
  grant(
    turn,
    lost.map((id) => ({ id: spItemId.ITEM_AdTicket, num: videos.tickets[id]! })),
  );
  videos.tickets = {};
}

/** Takes the proof that a video was watched, or refuses. Only for requests that claim a video's reward. */
export function payByVideo(turn: Turn, transId: string): void {
  const { videos, identity } = turn.account;
  const position = videos.proofs.indexOf(transId);
  const needsNone = isVip(turn) || playsNoVideos(identity);
  demand(position >= 0 || (transId === '' && needsNone), videoNotProven);
  if (position >= 0) videos.proofs.splice(position, 1);
  videos.weekCount += 1;
  turn.tell('videoPaid');
}

/** The channel taptap_g has no videos: its rewards need no proof. */
function playsNoVideos({ channel, sdk }: Identity): boolean {
  return channel === 'GooglePlay' && sdk === 'taptap';
}

function countFullHouse({ account: { videos }, now }: Turn): void {
  const { counted, allowance } = allow(videos.fullHouses, now, 1, fullHousePace);
  demand(counted);
  videos.fullHouses = allowance;
}

function countHire({ account, env }: Turn, staffId: number): void {
  const { hires } = account.videos;
  const watched = hires[staffId] ?? 0;
  const staff = env.tables.staff.get(staffId);
  demand(staff?.getType === menuGetType.byAd && watched < staff.hire && !owns(account, staffId));
  hires[staffId] = watched + 1;
}

export const videos: Subject = {
  create: ({ env }) => {
    const fullHouses = { left: fullHousePace.perMinute, at: Math.floor(env.now() / 1000) };
    return { videos: { proofs: [], tickets: {}, weekCount: 0, hires: {}, fullHouses } };
  },
  rules: {
    C2s_Video_ad_report(turn, { scene_name, trans_id }) {
      if (scene_name === fullHouse) countFullHouse(turn);
      else countHire(turn, Number(hire.exec(scene_name)?.[1]));
      payByVideo(turn, trans_id);
      return { result: 0, scene_name };
    },
  },
  refusals: {
    C2s_Video_ad_report: (_turn, { scene_name }) => ({ scene_name }),
  },
  on: {
    entered: returnTickets,
    weekTurned: ({ account }) => {
      account.videos.weekCount = 0;
    },
  },
};
