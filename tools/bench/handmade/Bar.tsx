export const Bar = ({ title }: { title: string }) => (
  <>
    <h1>{title}</h1>
    <button type="button" aria-label="返回">
      ‹
    </button>
  </>
);
