/*
 * Lists sample addresses for a blind box shop and has the shared answerBlindBoxes register its
 * answers under this api, title and folder.
 */
import { blindBoxs } from '@/editions/blindBox/editions'
import { sample } from '../../engine/samples'
import { answerBlindBoxes } from '../blindBoxes'

const folder = '/customAddons1/BlindBoxs'

sample(`${folder}/index`, {}, { title: '盲盒二店' })
sample(`${folder}/GoodsList`, {}, { title: '盲盒二店商品' })
sample(`${folder}/bonusDetailed`, {}, { title: '盲盒二店奖金' })
sample(`${folder}/bonusDetail`, { bonus_log_id: 9 })
sample(`${folder}/notice`)

answerBlindBoxes(blindBoxs, '盲盒二店', folder)
