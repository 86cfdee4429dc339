import { endpoint, sameId } from './server/endpoint';

export interface Region {
  id: number;
  name: string;
  parent: number;
  /** 1: provinces, 2: cities, 3: districts, 4: streets. */
  level: number;
}

type Cities = Record<string, string>;

/** The provinces. `digits` are the first digits of the ids of all regions in a province. */
const provinces: [digits: number, name: string, cities: Cities][] = [
  [11, '北京市', { 北京市: '东城区 西城区 朝阳区 丰台区 石景山区 海淀区 通州区 顺义区 昌平区 大兴区' }],
  [31, '上海市', { 上海市: '黄浦区 徐汇区 长宁区 静安区 普陀区 虹口区 杨浦区 闵行区 宝山区 浦东新区' }],
  [
    32,
    '江苏省',
    {
      南京市: '玄武区 秦淮区 建邺区 鼓楼区 栖霞区 江宁区',
      无锡市: '梁溪区 滨湖区 锡山区 惠山区 江阴市 宜兴市',
      苏州市: '姑苏区 虎丘区 吴中区 相城区 昆山市 常熟市',
    },
  ],
  [
    33,
    '浙江省',
    {
      杭州市: '上城区 拱墅区 西湖区 滨江区 萧山区 余杭区 临平区',
      宁波市: '海曙区 江北区 镇海区 鄞州区 慈溪市',
      温州市: '鹿城区 龙湾区 瓯海区 瑞安市 乐清市',
    },
  ],
  [
    35,
    '福建省',
    { 福州市: '鼓楼区 台江区 仓山区 晋安区 福清市', 厦门市: '思明区 海沧区 湖里区 集美区 同安区' },
  ],
  [
    37,
    '山东省',
    { 济南市: '历下区 市中区 槐荫区 天桥区 历城区', 青岛市: '市南区 市北区 崂山区 李沧区 黄岛区' },
  ],
  [42, '湖北省', { 武汉市: '江岸区 江汉区 硚口区 汉阳区 武昌区 洪山区', 宜昌市: '西陵区 伍家岗区 夷陵区' }],
  [43, '湖南省', { 长沙市: '芙蓉区 天心区 岳麓区 开福区 雨花区', 株洲市: '荷塘区 芦淞区 天元区 醴陵市' }],
  [
    44,
    '广东省',
    {
      广州市: '荔湾区 越秀区 海珠区 天河区 白云区 黄埔区 番禺区 花都区 南沙区',
      深圳市: '罗湖区 福田区 南山区 宝安区 龙岗区 龙华区 光明区',
      佛山市: '禅城区 南海区 顺德区 三水区',
      珠海市: '香洲区 斗门区 金湾区',
    },
  ],
  [50, '重庆市', { 重庆市: '渝中区 江北区 沙坪坝区 九龙坡区 南岸区 渝北区 巴南区' }],
  [51, '四川省', { 成都市: '锦江区 青羊区 金牛区 武侯区 成华区 双流区', 绵阳市: '涪城区 游仙区 江油市' }],
  [53, '云南省', { 昆明市: '五华区 盘龙区 官渡区 西山区 呈贡区', 大理白族自治州: '大理市 祥云县 宾川县' }],
  [61, '陕西省', { 西安市: '新城区 碑林区 莲湖区 雁塔区 未央区 长安区', 咸阳市: '秦都区 渭城区 兴平市' }],
];

/** The few districts that are divided into streets. */
const streets: Record<string, string> = {
  浦东新区: '陆家嘴街道 花木街道 张江镇 川沙新镇 惠南镇',
  余杭区: '五常街道 仓前街道 良渚街道 径山镇',
  南山区: '粤海街道 南头街道 蛇口街道 招商街道 西丽街道',
};

const regions: Region[] = [];

function add(id: number, name: string, parent: number, level: number) {
  regions.push({ id, name, parent, level });
  return id;
}

for (const [digits, name, cities] of provinces) {
  const province = add(digits * 10_000, name, 0, 1);
  Object.entries(cities).forEach(([cityName, districts], cityIndex) => {
    const city = add(province + (cityIndex + 1) * 100, cityName, province, 2);
    districts.split(' ').forEach((districtName, index) => {
      const district = add(city + index + 1, districtName, city, 3);
      const names = streets[districtName]?.split(' ') ?? [];
      names.forEach((street, place) => void add(district * 1000 + place + 1, street, district, 4));
    });
  });
}

/** Returns the regions with these ids, without unknown ones. */
export const regionsOf = (ids: unknown[]) =>
  ids.flatMap((id) => regions.find((region) => sameId(region.id, id)) ?? []);

endpoint('region/list', (_, { id }) =>
  regions
    .filter((region) => sameId(region.parent, id))
    .map(({ id, name, parent, level }) => ({
      region_id: id,
      parent_id: parent,
      region_name: name,
      region_type: level,
      agency_id: 0,
    })),
);
