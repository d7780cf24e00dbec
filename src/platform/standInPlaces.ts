import type { Place } from './phonePlugin'

export interface KnownPlace {
  name: string
  province: string
  city: string
  district: string
  street: string
  streetNumber: string
  latitude: number
  longitude: number
}

/** The town in which the demo mall has its shops. */
export const knownPlaces: readonly KnownPlace[] = (
  [
    ['华星时代广场', '西湖区', '文三路', '478号', 30.2797, 120.1255],
    ['黄龙体育中心', '西湖区', '黄龙路', '1号', 30.269, 120.1316],
    ['西溪湿地', '西湖区', '天目山路', '518号', 30.2706, 120.064],
    ['武林广场', '拱墅区', '体育场路', '229号', 30.2768, 120.164],
    ['河坊街', '上城区', '河坊街', '180号', 30.241, 120.1697],
    ['市民中心', '上城区', '解放东路', '18号', 30.2461, 120.2102],
    ['杭州东站', '上城区', '天城路', '1号', 30.2908, 120.2127],
    ['星光大道', '滨江区', '江南大道', '228号', 30.2094, 120.2051],
    ['未来科技城', '余杭区', '文一西路', '998号', 30.2802, 120.0203],
    ['临平公园', '临平区', '迎宾路', '501号', 30.4211, 120.301],
  ] as const
).map(([name, district, street, streetNumber, latitude, longitude]) => ({
  name,
  province: '浙江省',
  city: '杭州市',
  district,
  street,
  streetNumber,
  latitude,
  longitude,
}))

/** What a browser's map shows, and the demo mall's geocoder knows: that town, and a place in another. */
export const mapPlaces: readonly KnownPlace[] = [
  ...knownPlaces,
  {
    name: '夫子庙',
    province: '江苏省',
    city: '南京市',
    district: '秦淮区',
    street: '贡院街',
    streetNumber: '152号',
    latitude: 32.0206,
    longitude: 118.7888,
  },
]

export function asPlace({
  name,
  province,
  city,
  district,
  street,
  streetNumber,
  ...point
}: KnownPlace): Place {
  return { name, address: `${province}${city}${district}${street}${streetNumber}`, ...point }
}
