export default function ChartsTab() {
  return null;
}
