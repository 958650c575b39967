/**
 * Holds the example's menu as plain data, courses with their dishes, built by a small helper from
 * records of picture and name. The picture is the last part of an icon's path, below
 * 'restaurant/icon/'.
 */
export interface Dish {
  name: string;
  picture: string;
}

export interface Course {
  name: string;
  dishes: Dish[];
}

const course = (name: string, dishes: Record<string, string>): Course => ({
  name,
  dishes: Object.entries(dishes).map(([picture, dish]) => ({ name: dish, picture })),
});

/**
 * Order counts: the waiter starts with the very first dish, and the story tastes the second one,
 * 红烧茄子.
 */
export const courses: Course[] = [
  course('家常小炒', {
    dumplings: '鲜肉饺子',
    braised_aubergine: '红烧茄子',
    fried_egg: '太阳蛋',
    tofu_skewers: '豆腐串',
    steamed_crab: '清蒸螃蟹',
  }),
  course('热锅热汤', {
    pot_tomato: '番茄锅',
    pot_river: '河鲜锅',
    pot_fire: '火焰锅',
    pot_winter: '暖冬锅',
    carrot_soup: '胡萝卜汤',
  }),
  course('饭后甜点', {
    strawberry_cake: '草莓蛋糕',
    ice_cream: '冰淇淋',
    custard: '焦糖布丁',
    cupcake: '杯子蛋糕',
    waffle: '华夫饼',
  }),
  course('手作饮料', {
    lemonade: '柠檬水',
    milk_tea: '奶茶',
    peach_oolong: '蜜桃乌龙',
    melon_slush: '蜜瓜冰沙',
    warm_milk: '热牛奶',
  }),
];
