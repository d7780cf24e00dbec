export { default } from '@/modules/cloudStock/stockResult'
