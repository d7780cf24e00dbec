/*
 * Registers sample visits to the blind box pages and passes the edition, its display name and the
 * page folder to answerBlindBoxes, which does the rest.
 */
import { blindBox } from '@/editions/blindBox/editions'
import { sample } from '../../engine/samples'
import { answerBlindBoxes } from '../blindBoxes'

const folder = '/plugins1/BlindBox'

sample(`${folder}/index`, {}, { title: '盲盒' })
sample(`${folder}/GoodsList`, {}, { title: '盲盒商品' })
sample(`${folder}/bonusDetailed`, {}, { title: '盲盒奖金' })
sample(`${folder}/bonusDetail`, { bonus_log_id: 9 })
sample(`${folder}/notice`)
sample(`${folder}/searchBonus`, {}, { title: '搜索盲盒' })

answerBlindBoxes(blindBox, '盲盒商城', folder)
