export { default } from '@/editions/cloudStock/agentPickUp'
