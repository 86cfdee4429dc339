export const TabMaxLineUtil = {
  /**
   * Returns a product's labels as rows of small chips. Each row has fewer than `maxWidth` characters, unless a single
   * label is longer.
   */
  tabColum(labels: string[], maxWidth = 15) {
    const rows: string[][] = [];
    let length = Number.POSITIVE_INFINITY;
    for (const label of labels.filter(Boolean)) {
      if (length + label.length >= maxWidth) {
        rows.push([]);
        length = 0;
      }
      rows.at(-1)!.push(label);
      length += label.length;
    }
    return rows.map((row, index) => (
      <div key={index} class="flex flex-wrap gap-x-2.5 gap-y-1.25 pt-1.25">
        {row.map((label, position) => (
          <div
            key={position}
            class="truncate rounded-xs bg-[#f424240d] px-0.75 pt-0.5 pb-0.75 text-[10px] text-[#f42424]"
          >
            {label}
          </div>
        ))}
      </div>
    ));
  },
};
