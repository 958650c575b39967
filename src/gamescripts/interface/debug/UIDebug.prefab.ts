import { type Click, type NodeDescription, node, prefab } from '#engine';
import { button, checkBox, grid, input, label, plate, row, screen, scroll, slider } from '#kit';
import { UIDebug } from './UIDebug';

const width = 660;

const act = (text: string, click: Click, labelName?: string): NodeDescription =>
  button('', { size: [212, 60], color: 'plain', click, caption: { text }, label: labelName });

/** A box to write into, with the button that takes it. */
const ask = (name: string, text: string, click: string, before: NodeDescription[] = []): NodeDescription =>
  row(
    '',
    { size: [width, 64] },
    ...before,
    input(name, { size: [before.length > 0 ? 190 : 400, 60] }),
    button('', { size: [212, 60], click, caption: { text } }),
  );

const farmSwitch = (text: string, index: number): NodeDescription =>
  node(
    '',
    { size: [320, 56] },
    checkBox(`toggle${index}`, { x: -130, click: ['onCheckToggle', String(index)] }),
    label('', { x: 30, size: [250, 44], align: 'left', caption: { text } }),
  );

const tune = (name: string, text: string, change: string): NodeDescription =>
  node(
    '',
    { size: [width, 100] },
    label(name, { y: 28, size: [width, 34], style: 'small', caption: { text } }),
    slider('', { y: -18, width: 560, change }),
  );

const stored = (name: string): NodeDescription =>
  plate('', { look: 'well', size: [width, 110] }, label(name, { size: [width - 30, 96], style: 'hint' }));

prefab('gameres/res_maininfo', 'prefabs/UIdebug', () =>
  screen(
    UIDebug,
    { title: { text: '调试' }, close: false, values: { uiZindex: 7 } },
    scroll(
      '',
      { y: 40, size: [690, 940], gap: 14 },
      label('originFrame', { size: [width, 34], style: 'name' }),
      label('userId', { size: [width, 34] }),
      label('lab_userId', { size: [width, 34] }),
      ask('edit_num', '添加道具', 'clickSure', [input('edit_id', { size: [230, 60] })]),
      ask('taskJump', '跳转任务', 'clickTaskJump'),
      ask('charid', '充值测试', 'onClickChargeTest'),
      grid(
        '',
        { size: [width, 0], gap: 10, fits: true },
        act('加货币和星星', 'onClickAddCurrencyStars'),
        act('加全部研究材料', 'clickAddAllResearchMenu'),
        act('关闭(跳过)引导', 'clickGuideNeedAll'),
        act('演出加速', 'onClickSwitchPoint'),
        act('显示/隐藏格子', 'onClickShowMapGrids'),
        act('显示地块ID', 'onClickShowTstGridID'),
        act('隐藏餐厅', 'onClickHideRoom'),
        act('显示/隐藏农场', 'onClickMapoutdoorActive'),
        act('', 'onClickChangePayModel', 'txtChangePayModel'),
        act('切换账号', 'clickShowChangeUser'),
        act('下载测试包', 'clickExitApp'),
        act('返回登录', 'onClickBackLogin'),
      ),
      node(
        'node_changeUser',
        { size: [width, 70], active: false },
        ask('edit_Userid', '确定', 'clickChangeUser'),
      ),
      grid(
        '',
        { size: [width, 0], gap: 6, fits: true },
        ...['关闭装饰层', '关闭格子层', '关闭收获spine', '关闭鱼塘', '背景纹理占用优化', '关闭养殖场'].map(
          farmSwitch,
        ),
      ),
      tune('txtNetSendDt', 'webscoket发送频率:1帧,默认为1帧', 'onNetSendSlider'),
      tune('txtMusicVol', '', 'onMusicVolSlider'),
      tune('txtEffectVol', '', 'onEffectVolSlider'),
      stored('userKey'),
      stored('userKey2'),
    ),
    button('btn_close', {
      y: -480,
      size: [240, 76],
      color: 'red',
      click: 'clickclose',
      caption: 'drawui_005',
    }),
  ),
);
