import { expect, it } from 'vitest';
import { target } from '#content/tables/progress/targets';
import { gd } from '#game/data/DataDrive';
import { ModelGame } from '../../../../tests/support/modelGame';

it('hears of a task that was done as the connection broke', () => {
  const game = new ModelGame();
  const task = Object.values(gd.config.task).find((row) => row.target === target.collectTable)!;
  game.account.mainTasks.group = task.group;
  gd.task.getTaskInfo();
  game.run();
  expect(gd.task.checkTaskCompelte()).toBe(false);

  gd.task.addTaskPro2Serv(target.collectTable, task.value);
  game.breakLine();
  game.run(8);
  expect(gd.task.checkTaskCompelte()).toBe(true);
});
