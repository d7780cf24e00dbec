export { default } from '@/modules/cloudStock/agentPickUp'
