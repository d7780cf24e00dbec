export { default } from '@/editions/cloudStock/stockResult'
