/*
 * Keeps the player's incomplete recipes and answers the requests to try, buy, exchange and uncover
 * them. Copies come in through `addCopies`, whether from a new account, a purchase or received
 * goods, and leave by an attempt or an exchange. The rules check with `demand`, take payment where
 * there is a price, change the recipe in the account and then describe it with `recipeRecord`.
 * What is known of the ingredients outlives the copies, so an entry with 0 copies is normal.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { Place } from '#content/tables/places/ids';
import { jobs } from '#content/tables/staff/jobs';
import { staffAskillType } from '#content/tables/staff/kinds';
import type { ResearchMenu } from '#protocol';
import type { Account } from './account';
import { type Good, goodsOf, numbersOf } from './cells';
import type { Content } from './environment';
import { facilityRow } from './facilities';
import { grant, pay } from './goods';
import { owns } from './owns';
import { demand } from './refusal';
import { skillOf, talentsAtWork } from './staff';
import type { Subject } from './subject';
import { payByVideo } from './videos';

/** The incomplete recipes, by id. One whose last copy is used up stays for what the player learned about it. */
export type ResearchState = Record<number, Recipe>;

/**
 * `sights` runs parallel to `ingredientsIn` of the recipe's row: the same slot means the same
 * ingredient in both.
 */
interface Recipe {
  copies: number;
  /** What the player sees of each ingredient. */
  sights: number[];
}

/** What the laboratory shows of an ingredient; a video turns a hidden one into its outline. */
const Sight = { outline: 1, picture: 4, hidden: 31 } as const;

/** The share of ingredients whose outline a new recipe shows, by its grade. */
const outlinedAtFirst: Record<string, number> = { S: 1, A: 0.5, B: 0 };

/** An attempt that took place and found nothing. A refusal must therefore be another number. */
const failed = 1;
/**
 * `demand` refuses with 1 unless told otherwise, which here would read as a failed attempt. The
 * entry under `refusals` answers with this number instead.
 */
const notTried = 2;

/**
 * Also describes a recipe the account does not have, as a refusal may need: 0 copies and no
 * states. `counts`, `products` and `states` share their slots.
 */
function recipeRecord({ research }: Account, { tables }: Content, id: number): ResearchMenu {
  const ingredients = ingredientsIn(tables.kobuDrink.get(id));
  return {
    id,
    num: research[id]?.copies ?? 0,
    counts: ingredients.map(({ num }) => num),
    products: ingredients.map((good) => good.id),
    states: research[id]?.sights ?? [],
  };
}

/**
 * Ids without a row in the table are passed over silently.
 */
function addCopies(research: ResearchState, { tables }: Content, id: number, copies: number): void {
  const row = tables.kobuDrink.get(id);
  if (!row) return;
  const ingredients = ingredientsIn(row);
  // Rounded up: with 5 ingredients, grade A shows 3 outlines, S all 5 and B none. A grade that is
  // not listed shows none.
  const outlined = Math.ceil(ingredients.length * (outlinedAtFirst[row.level] ?? 0));
  // Only a recipe met for the first time gets fresh sights. One that is back after its last copy
  // was used keeps its pictures and outlines.
  research[id] ??= {
    copies: 0,
    sights: ingredients.map((_, slot) => (slot < outlined ? Sight.outline : Sight.hidden)),
  };
  research[id].copies += copies;
}

/** The gold for one attempt: less with a researcher at work and with a better table. */
function costOf({ staff, facilities }: Account, content: Content, spend: number): number {
  // Numeric keys come in ascending order, so of several researchers at work the one with the
  // lowest id counts.
  const researcher = Object.keys(staff)
    .map(Number)
    .find((id) => staff[id]!.working && content.tables.staff.get(id)?.staffType === jobs.researcher.role);
  const byResearcher = researcher
    ? (skillOf(content, researcher, staff[researcher]!.skillLevel)?.value_3 ?? 0)
    : 0;
  // Without a table, or without an effect for its level, nothing is taken off on its account.
  const level = facilities[Place.researchTable]?.level ?? 0;
  const [effect = 0] = numbersOf(facilityRow(content, Place.researchTable, level)?.fa_buff ?? '');
  const byTable = content.tables.facility_buff.get(effect)?.value ?? 0;
  // In whole thousandths, as the client reckons it: fractions would lose a coin now and then.
  const share = 1000 - Math.round(1000 * (byResearcher + byTable));
  // With 0.05 from the researcher and 0.1 from the table the share is 850, and 3000 gold become
  // 2550.
  return Math.floor((share * spend) / 1000);
}

/**
 * `collect` throws if another subject brings an entry of the same name, so each request and each
 * kind of goods listed here belongs to this subject alone.
 */
export const research: Subject = {
  create({ profile, env }) {
    const research: ResearchState = {};
    const recipes = profile === 'full' ? env.tables.kobuDrink.rows : [];
    for (const { id } of recipes) addCopies(research, env, id, 2);
    return { research };
  },

  rules: {
    C2s_Get_Research_info: ({ account, env }) => ({
      infos: Object.keys(account.research)
        .map((id) => recipeRecord(account, env, Number(id)))
        .filter(({ num }) => num > 0),
    }),

    C2s_Get_research_matrial_info(turn, { id, index, trans_id }) {
      const { account, env } = turn;
      const recipe = account.research[id];
      // The client counts slots from 1. An index out of range finds no sight and is refused by the
      // next line.
      const slot = index - 1;
      demand(recipe && recipe.copies > 0 && recipe.sights[slot] === Sight.hidden);
      // Paid only after the check, so a slot that is not hidden costs no video.
      payByVideo(turn, trans_id);
      recipe.sights[slot] = Sight.outline;
      return { result: 0, menu: recipeRecord(account, env, id) };
    },

    C2s_Research_menu(turn, { menuId, products }) {
      const { account, env } = turn;
      const recipe = account.research[menuId];
      const row = env.tables.kobuDrink.get(menuId);
      // Once the drink is known, further copies can only be exchanged.
      demand(recipe && row && recipe.copies > 0 && !owns(account, row.menuId));
      const ingredients = ingredientsIn(row);
      const chosen = new Set(products);
      // Both checks are needed: [7, 7, 8] has the right length for three ingredients but only two
      // different products.
      demand(products.length === ingredients.length && chosen.size === products.length);
      demand(products.every((id) => env.tables.product_1.get(id)));
      // The amount belongs to the slot, not to the product. With counts 20 and 40, swapping the
      // two right products takes 20 of the second and 40 of the first.
      const materials = products.map((id, slot) => ({ id, num: ingredients[slot]!.num }));
      // Stands before the copy is taken, so a payment that throws leaves the recipe as it was.
      pay(turn, [{ id: eCurrencyId.Gold, num: costOf(account, env, row.spend) }, ...materials]);
      recipe.copies -= 1;

      // The right ingredients count, in whatever order; those that were right are known from now on.
      const right = ingredients.map(({ id }) => chosen.has(id));
      // A wrong slot keeps what it showed, so an outline is not lost by a failed attempt.
      recipe.sights = recipe.sights.map((sight, slot) => (right[slot] ? Sight.picture : sight));
      const menu = recipeRecord(account, env, menuId);
      // The products are all different and as many as the ingredients, so no miss here means the
      // two sets are equal.
      if (right.includes(false)) {
        const saved = talentsAtWork(turn, staffAskillType.savesIngredients);
        // Rounded down for each product: a share of 0.05 returns 1 of 20, but nothing of 19. The
        // gold is not returned.
        const rest = materials.map(({ id, num }) => ({ id, num: Math.floor(num * saved) }));
        grant(turn, rest);
        return { result: failed, menu };
      }

      const [good] = goodsOf(row.exchange);
      grant(turn, [{ id: row.menuId, num: 1 }, ...(good ? [good] : [])]);
      return { result: 0, menu, menuId: row.menuId, good };
    },

    C2s_Exchange_Research_menu(turn, { menuIds }) {
      const { account, env } = turn;
      // A repeated id would find its copies already at 0 on the second pass and have the request
      // refused.
      const ids = [...new Set(menuIds)];
      demand(ids.length > 0);
      let good: Good | undefined;
      for (const id of ids) {
        const recipe = account.research[id];
        const row = env.tables.kobuDrink.get(id);
        demand(recipe && row && recipe.copies > 0 && owns(account, row.menuId));
        const [yields] = goodsOf(row.exchange);
        // The yields add up over the recipes: 3 copies at 50 and 2 at 20 make 190.
        if (yields) good = { id: yields.id, num: (good?.num ?? 0) + yields.num * recipe.copies };
        recipe.copies = 0;
      }
      if (good) grant(turn, [good]);
      return { result: 0, menuIds: ids, good };
    },

    C2s_Buy_Research_menu(turn, { menuId }) {
      const { account, env } = turn;
      const row = env.tables.kobuDrink.get(menuId);
      demand(row && row.buyShow === 1 && !owns(account, row.menuId));
      pay(turn, goodsOf(row.buy));
      // A recipe seen before only gains a copy; a new one starts with the outlines of its grade.
      addCopies(account.research, env, menuId, 1);
      return { result: 0, menu: recipeRecord(account, env, menuId) };
    },
  },

  refusals: {
    C2s_Research_menu: ({ account, env }, { menuId }) => ({
      result: notTried,
      menu: recipeRecord(account, env, menuId),
    }),
  },

  receive: {
    [ItemTypeId.menuResearch]: ({ account, env }, id, num) => addCopies(account.research, env, id, num),
  },
};
