import type { ReportData, Suggestions } from '@/routes/customAddons4/TongueDiagnosis/api'
import { firstService } from '../goods/services'

/** What the demo mall's tongue check can find, and which goods it then names. */
export interface TongueFinding {
  result: string
  corporeity: string
  score: number
  data: ReportData
  forConstitution: number[]
  forDiagnosis: number[]
}

const [blackTea, floweryTea, honey] = [3, 5, 38]
const massage = firstService + 1

const point = (name: string) => ({ image: `/static/addons/TongueDiagnosis/point-${name}.png`, name })

const everyDay: Suggestions = {
  emotionalRegulation: '心平气和，少熬夜、少动怒；听听舒缓的音乐，找朋友聊聊天。',
  lifeRegulation: '三餐定时，晚上十一点前入睡；居室常通风，久坐一小时起来走动。',
}

const balanced: TongueFinding = {
  result: '舌象平和，继续保持',
  corporeity: '平和质',
  score: 82,
  data: {
    tongueFurQuality: [{ type: '薄苔' }],
    corporeityResultList: [
      {
        typeName: '平和质',
        directionCode: 'basic',
        formCause: '先天禀赋良好，后天调养得当。',
        commonDiseases: '性格随和开朗，情绪稳定。',
        features: '体态适中，面色红润，精力充沛，睡眠良好。',
        conditioning: '饮食有节，起居有常，坚持锻炼。',
      },
    ],
    hazardTipExplan: '目前身体状态良好，未见明显异常。',
    commonSigns: '精力充沛，不易疲劳，胃口和睡眠都好。',
    suggest: {
      visceraProgram: {
        visceraExplanation: '经络通畅，日常疏通即可保持。',
        visceraUsageMethod: '晨起沿手臂外侧由上往下轻拍，每侧 3 分钟。',
      },
      specificProgram: {
        acupointHealth: ['足三里', '涌泉'].map(point),
        moxibustionOrder: '睡前各按揉 3 分钟。',
      },
      medicatedFoodList: [
        {
          image: '/static/goods/bowl-cream.svg',
          name: '山药小米粥',
          description: '养胃益气，四季皆宜。',
        },
      ],
      ...everyDay,
    },
  },
  forConstitution: [floweryTea],
  forDiagnosis: [],
}

const damp: TongueFinding = {
  result: '湿热内蕴，脾胃偏弱',
  corporeity: '湿热质兼痰湿质',
  score: 64,
  data: {
    tongueFurQuality: [{ type: '厚苔' }, { type: '腻苔' }],
    corporeityResultList: [
      {
        typeName: '湿热质',
        directionCode: 'basic',
        formCause: '久居湿地，或嗜食辛辣油腻、长期饮酒，湿热蕴结体内。',
        commonDiseases: '性情急躁，容易心烦。',
        features: '面垢油光，口苦口干，身重困倦。',
        conditioning: '清热利湿，少吃甜腻辛辣，忌烟酒。',
      },
      {
        typeName: '痰湿质',
        directionCode: 'tendency',
        formCause: '饮食过量、活动偏少，脾的运化跟不上，水湿停聚成痰。',
      },
    ],
    hazardTipExplan: '体内湿热偏重，脾胃运化偏弱，建议从饮食和作息开始调整。',
    commonSigns: '口苦口干、面部出油、大便黏滞、午后困倦。',
    commonDiseases: '痤疮、胃炎、、湿疹',
    visceraIllnessList: [
      { type: '肝', explain: '肝胆湿热，容易口苦、两胁发胀。' },
      { type: '心', explain: '心火偏旺，容易心烦、睡不踏实。' },
      { type: '脾', explain: '脾虚湿困，容易腹胀、身体沉重。' },
      { type: '肺', explain: '肺气尚可，换季时注意保暖。' },
      { type: '肾', explain: '肾气平稳，避免过度劳累。' },
      { type: '胃', explain: '胃热偏盛，少吃辛辣和夜宵。' },
    ],
    easySickSolarTerms: { name: '冬至', grade: '中等', tip: '冬至前后进补不宜过于温热，以免助湿生热。' },
    footerNote: '如有持续不适，请及时到医院就诊。',
    suggest: {
      visceraProgram: {
        visceraExplanation: '足太阴脾经主运化水湿，经常疏通有助于祛湿健脾。',
        visceraUsageMethod: '沿小腿内侧由下往上轻轻拍打，每侧 5 分钟，早晚各一次。',
      },
      specificProgram: {
        acupointHealth: ['足三里', '阴陵泉', '丰隆', '曲池'].map(point),
        moxibustionOrder: '依次按揉，每穴 3 分钟，以微微酸胀为度；孕期请勿按揉。',
      },
      medicatedFoodList: [
        {
          image: '/static/goods/rice-cream.svg',
          name: '薏米红豆粥',
          description: '健脾利湿，早餐温热食用。',
        },
        {
          image: '/static/goods/teacup-jade.svg',
          name: '冬瓜荷叶茶',
          description: '清热解暑，饭后小口慢饮。',
        },
      ],
      ...everyDay,
    },
  },
  forConstitution: [blackTea, floweryTea],
  forDiagnosis: [floweryTea, honey, massage],
}

export const tongueFindings = { balanced, damp }
