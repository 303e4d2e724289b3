import { numbered, table } from '../table';

interface Traces {
  name: string;
  quality: number;
}

const traces = ['零星足迹', '炊烟袅袅', '旌旗招展', '车马喧嚣', '紫气东来'];

/** What is seen of a target before it was scouted. */
export default table<Traces>(numbered(1, traces, (name, index) => ({ name, quality: index + 2 })));
