export type Shades = Record<'main' | 'light' | 'pale' | 'dark' | 'deep', string>;

// The bottom of each drawing is at y = 204, and its centre at x = 120.
const shine = (path: string, opacity = 0.45) => `<path d="${path}" fill="#fff" opacity="${opacity}"/>`;

export const drawings = {
  phone: ({ main, light, deep }: Shades) =>
    `<rect x="74" y="36" width="92" height="168" rx="16" fill="${deep}"/><rect x="80" y="42" width="80" height="156" rx="11" fill="${light}"/>
    <path d="M80 150c24-34 44 10 80-32v69a11 11 0 0 1-11 11H91a11 11 0 0 1-11-11z" fill="${main}"/><circle cx="120" cy="52" r="3.5" fill="${deep}"/>
    <text x="120" y="96" font-family="sans-serif" font-size="25" font-weight="300" fill="#fff" text-anchor="middle">09:41</text>${shine('M80 53a11 11 0 0 1 11-11h30L80 128z', 0.25)}`,
  headphones: ({ main, light, dark, deep }: Shades) =>
    `<path d="M62 146V122a58 58 0 0 1 116 0v24" fill="none" stroke="${deep}" stroke-width="13"/><path d="M70 118a50 50 0 0 1 100 0" fill="none" stroke="${light}" stroke-width="5"/>
    <rect x="46" y="130" width="40" height="72" rx="18" fill="${main}"/><rect x="154" y="130" width="40" height="72" rx="18" fill="${main}"/>
    <rect x="76" y="136" width="16" height="60" rx="8" fill="${dark}"/><rect x="148" y="136" width="16" height="60" rx="8" fill="${dark}"/>${shine('M54 148q2-12 12-13v44q-12-4-12-31z')}`,
  watch: ({ main, light, deep }: Shades) =>
    `<path d="M92 82l8-46h40l8 46zM92 156l8 48h40l8-48z" fill="${main}"/><rect x="74" y="70" width="92" height="98" rx="26" fill="${deep}"/><rect x="168" y="104" width="7" height="22" rx="3" fill="${deep}"/>
    <circle cx="120" cy="119" r="33" fill="none" stroke="#ffffff30" stroke-width="8"/><path d="M120 86a33 33 0 1 1-31 44" fill="none" stroke="${light}" stroke-width="8" stroke-linecap="round"/>
    <text x="120" y="127" font-family="sans-serif" font-size="22" font-weight="700" fill="#fff" text-anchor="middle">72</text>`,
  speaker: ({ main, light, dark, deep }: Shades) =>
    `<rect x="40" y="104" width="160" height="96" rx="44" fill="${main}"/><rect x="58" y="116" width="124" height="72" rx="34" fill="${deep}"/><circle cx="92" cy="152" r="24" fill="${dark}"/><circle cx="148" cy="152" r="24" fill="${dark}"/>
    <circle cx="92" cy="152" r="10" fill="${light}"/><circle cx="148" cy="152" r="10" fill="${light}"/><path d="M78 106c4-34 80-34 84 0" fill="none" stroke="${deep}" stroke-width="8"/>`,
  camera: ({ main, light, dark, deep }: Shades) =>
    `<path d="M88 92l10-20h44l10 20z" fill="${dark}"/><rect x="40" y="88" width="160" height="114" rx="14" fill="${deep}"/><rect x="40" y="112" width="160" height="66" fill="${main}"/><rect x="56" y="78" width="24" height="12" rx="4" fill="${dark}"/>
    <circle cx="120" cy="146" r="42" fill="${deep}"/><circle cx="120" cy="146" r="31" fill="${dark}"/><circle cx="120" cy="146" r="19" fill="#1c2233"/><circle cx="112" cy="138" r="7" fill="${light}" opacity=".8"/><circle cx="182" cy="101" r="5" fill="${light}"/>`,
  mug: ({ main, light, dark, deep }: Shades) =>
    `<path d="M164 108h14c34 0 34 62-8 62h-10" fill="none" stroke="${dark}" stroke-width="13"/><path d="M60 84h108v80a40 40 0 0 1-40 40h-28a40 40 0 0 1-40-40z" fill="${main}"/>
    <ellipse cx="114" cy="84" rx="54" ry="13" fill="${light}"/><ellipse cx="114" cy="86" rx="46" ry="9" fill="${deep}"/>${shine('M72 104h14v56q0 22 12 32-26-4-26-34z')}
    <path d="M98 66q-10-12 0-24M126 62q-10-12 0-24" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
  lamp: ({ main, dark, deep }: Shades) =>
    `<path d="M66 108L30 196h146l-50-88z" fill="#fff3b8" opacity=".65"/><path d="M150 198L168 116 116 62" fill="none" stroke="${deep}" stroke-width="8" stroke-linejoin="round"/><circle cx="168" cy="116" r="8" fill="${dark}"/>
    <path d="M60 112q2-58 62-62l16 18q-12 40-30 44z" fill="${main}"/><path d="M60 112h48q-24 16-48 0z" fill="#fff8d6"/><rect x="112" y="192" width="80" height="12" rx="6" fill="${dark}"/>${shine('M70 102q4-36 36-42-20 16-22 42z', 0.5)}`,
  candle: ({ main, light, pale, dark }: Shades) =>
    `<path d="M120 44q22 26 0 42-22-16 0-42z" fill="#ffb445"/><path d="M120 60q11 14 0 24-11-10 0-24z" fill="#fff2b0"/><path d="M120 84v18" stroke="#433" stroke-width="3"/>
    <rect x="70" y="100" width="100" height="104" rx="12" fill="${light}"/><path d="M70 122h100v70a12 12 0 0 1-12 12H82a12 12 0 0 1-12-12z" fill="${main}"/><rect x="86" y="136" width="68" height="46" rx="3" fill="${pale}"/><path d="M98 152h44M106 164h28" stroke="${dark}" stroke-width="4" stroke-linecap="round"/>${shine('M76 108h7v88q-7-2-7-10z', 0.5)}`,
  cushion: ({ main, light, dark }: Shades) =>
    `<path d="M44 76q76 20 152 0 16 62 0 124-76-18-152 0-16-62 0-124z" fill="${main}"/><path d="M56 90q64 14 128 0 10 48 0 96-64-14-128 0-10-48 0-96z" fill="none" stroke="${light}" stroke-width="3" stroke-dasharray="7 6"/>
    <path d="M44 76l24 26M196 76l-24 26M44 200l24-26M196 200l-24-26" stroke="${dark}" stroke-width="4" stroke-linecap="round"/><circle cx="120" cy="138" r="8" fill="${dark}"/>`,
  plant: ({ main, light, dark }: Shades) =>
    `<g fill="${main}"><path d="M120 150Q70 140 52 84q62 4 68 66z"/><path d="M120 150q52-12 68-70-62 6-68 70z"/></g><path d="M120 152Q88 92 122 34q34 60-2 118z" fill="${dark}"/><path d="M120 152Q76 160 46 134q42-20 74 18zM120 152q44 8 74-16-42-22-74 16z" fill="${light}"/>
    <path d="M120 152V50M120 150L66 96M120 150l54-56" stroke="#ffffff80" stroke-width="2.5" fill="none"/><path d="M80 150h80l-10 54H90z" fill="#f4ede4"/><path d="M76 146h88v14H76z" fill="#e3d6c6"/>`,
  teapot: ({ main, light, dark, deep }: Shades) =>
    `<path d="M168 128c48-26 50 52-8 48" fill="none" stroke="${dark}" stroke-width="11"/><path d="M74 146L30 106l-6 10 44 66z" fill="${dark}"/><ellipse cx="118" cy="152" rx="58" ry="50" fill="${main}"/><path d="M84 108q34-30 68 0z" fill="${dark}"/><circle cx="118" cy="86" r="9" fill="${deep}"/><rect x="92" y="194" width="52" height="10" rx="4" fill="${dark}"/>
    <path d="M72 128q14-22 34-18-28 12-30 44-12-12-4-26z" fill="${light}" opacity=".7"/>`,
  flask: ({ main, light, dark, deep }: Shades) =>
    `<rect x="92" y="34" width="56" height="42" rx="9" fill="${deep}"/><rect x="96" y="72" width="48" height="12" fill="#d9dde2"/><path d="M84 98q0-16 14-16h44q14 0 14 16v92a14 14 0 0 1-14 14H98a14 14 0 0 1-14-14z" fill="${main}"/><path d="M84 168h72v22a14 14 0 0 1-14 14H98a14 14 0 0 1-14-14z" fill="${dark}"/>
    ${shine('M92 100q0-8 8-8h4v98q-12 0-12-10z')}<circle cx="128" cy="128" r="9" fill="none" stroke="${light}" stroke-width="4"/>`,
  cream: ({ main, light, pale, dark }: Shades) =>
    `<rect x="58" y="92" width="124" height="44" rx="9" fill="#fff"/><path d="M58 120h124v8a8 8 0 0 1-8 8H66a8 8 0 0 1-8-8z" fill="${pale}"/><path d="M62 136h116v44a24 24 0 0 1-24 24H86a24 24 0 0 1-24-24z" fill="${light}"/><path d="M74 140h92v34a22 22 0 0 1-22 22H96a22 22 0 0 1-22-22z" fill="${main}"/>
    <path d="M96 162h48M106 174h28" stroke="#fff" stroke-width="4" stroke-linecap="round"/><path d="M70 100h8v22h-8z" fill="${dark}" opacity=".12"/>`,
  lipstick: ({ main, light, dark }: Shades) =>
    `<path d="M98 98V58q20-28 44-22v62z" fill="${main}"/><path d="M98 58q20-28 44-22-22 10-44 22z" fill="${light}"/><rect x="94" y="96" width="52" height="40" fill="#e8c877"/><path d="M94 96h14v40H94z" fill="#fff2c4"/><rect x="86" y="134" width="68" height="70" rx="5" fill="#2d2a32"/><path d="M94 140h10v58H94z" fill="#fff" opacity=".25"/><path d="M130 40v56" stroke="${dark}" stroke-width="3" opacity=".4"/>`,
  bottle: ({ main, light, pale, dark, deep }: Shades) =>
    `<path d="M84 46h42v12H98v8H84z" fill="${deep}"/><rect x="112" y="54" width="14" height="24" fill="${deep}"/><rect x="100" y="76" width="40" height="16" rx="4" fill="${dark}"/><path d="M76 112q0-20 22-20h44q22 0 22 20v80a12 12 0 0 1-12 12H88a12 12 0 0 1-12-12z" fill="${main}"/>
    <rect x="88" y="122" width="64" height="56" rx="5" fill="${pale}"/><path d="M120 130q16 18 0 28-16-10 0-28z" fill="${main}"/><path d="M102 168h36" stroke="${dark}" stroke-width="4" stroke-linecap="round"/><path d="M80 112q0-14 12-16-6 6-6 20v76q-6 0-6-8z" fill="${light}"/>`,
  perfume: ({ main, light, pale, dark }: Shades) =>
    `<rect x="98" y="42" width="44" height="38" rx="5" fill="#e6c98a"/><path d="M98 47a5 5 0 0 1 5-5h8v38H98z" fill="#fff0c9"/><rect x="106" y="80" width="28" height="12" fill="#c9a963"/><rect x="60" y="90" width="120" height="114" rx="16" fill="${pale}"/><path d="M68 122h104v66a10 10 0 0 1-10 10H78a10 10 0 0 1-10-10z" fill="${light}"/>
    <path d="M68 150h104v38a10 10 0 0 1-10 10H78a10 10 0 0 1-10-10z" fill="${main}" opacity=".6"/><rect x="92" y="130" width="56" height="38" fill="#fff" opacity=".85"/><path d="M102 144h36M110 154h20" stroke="${dark}" stroke-width="3"/>`,
  apple: ({ main, light, dark }: Shades) =>
    `<path d="M120 92C88 66 48 86 50 134c2 40 34 74 56 70q14-5 28 0c24 4 54-30 56-70 2-48-38-68-70-42z" fill="${main}"/><path d="M150 84c42 4 46 56 30 88-10 20-28 34-46 32 42-22 46-82 16-120z" fill="${dark}" opacity=".35"/><path d="M66 120q6-26 26-28-18 16-18 42-10 0-8-14z" fill="${light}"/><path d="M120 94q-2-28 12-42" stroke="#6b4a2f" stroke-width="6" fill="none" stroke-linecap="round"/><path d="M130 70q16-28 48-20-14 28-48 20z" fill="#6fb04a"/>`,
  orange: ({ main, light, dark }: Shades) =>
    `<circle cx="98" cy="142" r="60" fill="${main}"/><path d="M54 132q4-32 32-38-20 18-18 46-14 4-14-8z" fill="${light}"/><path d="M98 84q14-26 42-20-10 24-42 20z" fill="#6fb04a"/><circle cx="158" cy="162" r="42" fill="${dark}"/><circle cx="158" cy="162" r="37" fill="#fff3df"/><circle cx="158" cy="162" r="32" fill="${main}"/><path d="M158 130v64M126 162h64M135 139l46 46M181 139l-46 46" stroke="#fff3df" stroke-width="4"/>`,
  pouch: ({ main, light, pale, dark, deep }: Shades) =>
    `<path d="M70 48h100l8 22-6 124q-2 10-12 10H80q-10 0-12-10L62 70z" fill="${main}"/><path d="M70 48h100l4 12H66z" fill="${dark}"/><path d="M66 66h108" stroke="${light}" stroke-width="3" stroke-dasharray="5 4"/><rect x="82" y="92" width="76" height="76" rx="38" fill="${pale}"/><path d="M120 106q30 22 0 48-30-26 0-48z" fill="${dark}"/><path d="M120 108v44" stroke="${pale}" stroke-width="3"/><path d="M98 184h44" stroke="${deep}" stroke-width="5" stroke-linecap="round" opacity=".6"/>${shine('M74 76h8l2 118q-10-2-8-10z', 0.35)}`,
  honey: ({ main, light, pale, dark }: Shades) =>
    `<rect x="76" y="56" width="88" height="28" rx="6" fill="${dark}"/><path d="M72 84h96q14 10 14 28v74a18 18 0 0 1-18 18H76a18 18 0 0 1-18-18v-74q0-18 14-28z" fill="${pale}"/><path d="M66 106h108v78a12 12 0 0 1-12 12H78a12 12 0 0 1-12-12z" fill="${main}"/><path d="M92 122h56l14 24-14 24H92l-14-24z" fill="#fffaf0"/><path d="M120 130l14 8v16l-14 8-14-8v-16z" fill="${light}" stroke="${dark}" stroke-width="3"/>`,
  shirt: ({ main, light, dark }: Shades) =>
    `<path d="M88 52L40 78 24 128l32 12 10-20v84h108v-84l10 20 32-12-16-50-48-26q-32 28-64 0z" fill="${main}"/><path d="M88 52q32 28 64 0l-8-4q-24 16-48 0z" fill="${dark}"/><path d="M66 120q4-14 2-26M174 120q-4-14-2-26M84 204q-4-40 0-70" stroke="${dark}" stroke-width="3" fill="none" opacity=".5"/><rect x="130" y="98" width="24" height="26" rx="3" fill="${light}"/>`,
  dress: ({ main, light, pale, dark }: Shades) =>
    `<path d="M94 36l8 22q18 12 36 0l8-22" fill="none" stroke="${dark}" stroke-width="5"/><path d="M96 54q24 22 48 0l8 50 40 92q-72 18-144 0l40-92z" fill="${main}"/><path d="M88 104h64v10H86z" fill="${dark}"/><path d="M98 116L78 200M120 116v88M142 116l20 84" stroke="${dark}" stroke-width="2.5" opacity=".45"/>
    <g fill="${pale}"><circle cx="92" cy="150" r="5"/><circle cx="134" cy="140" r="5"/><circle cx="112" cy="176" r="5"/><circle cx="152" cy="180" r="5"/><circle cx="74" cy="188" r="4"/><circle cx="118" cy="86" r="4"/></g><path d="M104 68q4 12 2 34" stroke="${light}" stroke-width="4" fill="none"/>`,
  shoe: ({ main, light, pale, dark, deep }: Shades) =>
    `<path d="M32 128q22 12 40-22 14 12 30 0 28 48 86 50 22 4 22 32H32q-8-30 0-60z" fill="${main}"/><path d="M32 128q22 12 40-22l14 38q-26 26-56 18z" fill="${dark}"/><path d="M26 184h184v8q0 12-14 12H40q-14 0-14-12z" fill="#fff"/><path d="M26 192h184q0 12-14 12H40q-14 0-14-12z" fill="${light}"/><path d="M104 122l18-8M114 134l18-8M126 144l18-8" stroke="${pale}" stroke-width="5" stroke-linecap="round"/><path d="M92 174q36-4 52-30 6 24 60 26" stroke="${deep}" stroke-width="4" fill="none" opacity=".5"/>`,
  bag: ({ main, light, dark, deep }: Shades) =>
    `<path d="M84 104V84a36 36 0 0 1 72 0v20" fill="none" stroke="${deep}" stroke-width="8"/><path d="M52 100h136l14 92q2 12-12 12H50q-14 0-12-12z" fill="${main}"/><path d="M52 100h136l5 34q-73 34-146 0z" fill="${dark}"/><rect x="108" y="134" width="24" height="26" rx="5" fill="#e6c579"/><path d="M50 192h140" stroke="${light}" stroke-width="3" stroke-dasharray="6 5"/>${shine('M56 108h10l-10 80h-10z', 0.25)}`,
  cap: ({ main, light, dark }: Shades) =>
    `<path d="M54 164q-4-86 66-88 72 2 66 88z" fill="${main}"/><path d="M54 164q66-22 132 0 34 10 36 32-60-26-168-14z" fill="${dark}"/><path d="M120 76q-30 26-28 80M120 76q30 26 28 80" fill="none" stroke="${dark}" stroke-width="3"/><circle cx="120" cy="76" r="6" fill="${dark}"/><path d="M66 140q2-34 26-50-12 22-12 48z" fill="${light}" opacity=".7"/>`,
  blocks: ({ main, light, dark }: Shades) =>
    `<rect x="46" y="142" width="62" height="62" rx="6" fill="${main}"/><rect x="112" y="142" width="62" height="62" rx="6" fill="#5aa9c9"/><path d="M176 204l18-40 20 40z" fill="#7dbb6b"/><rect x="80" y="78" width="62" height="62" rx="6" fill="#e8775f"/><path d="M72 76l39-36 39 36z" fill="${dark}"/><circle cx="77" cy="173" r="15" fill="${light}"/><path d="M143 158l5 10 11 1-8 8 2 11-10-5-10 5 2-11-8-8 11-1z" fill="#fff" opacity=".85"/><path d="M99 109h24M111 97v24" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".85"/>`,
  bear: ({ main, light, pale, dark, deep }: Shades) =>
    `<g fill="${main}"><circle cx="84" cy="58" r="19"/><circle cx="156" cy="58" r="19"/><ellipse cx="120" cy="162" rx="48" ry="42"/><ellipse cx="68" cy="146" rx="16" ry="28" transform="rotate(28 68 146)"/><ellipse cx="172" cy="146" rx="16" ry="28" transform="rotate(-28 172 146)"/></g><g fill="${light}"><circle cx="84" cy="58" r="10"/><circle cx="156" cy="58" r="10"/><ellipse cx="120" cy="166" rx="28" ry="26"/></g><ellipse cx="120" cy="88" rx="50" ry="44" fill="${main}"/><ellipse cx="120" cy="102" rx="21" ry="16" fill="${pale}"/><g fill="${deep}"><circle cx="101" cy="82" r="5"/><circle cx="139" cy="82" r="5"/><ellipse cx="120" cy="95" rx="8" ry="5"/></g><path d="M120 100v6q-7 6-11 1M120 106q7 6 11 1" stroke="${deep}" stroke-width="2.5" fill="none"/><ellipse cx="88" cy="192" rx="22" ry="14" fill="${dark}"/><ellipse cx="152" cy="192" rx="22" ry="14" fill="${dark}"/>`,
  book: ({ main, light, pale, dark }: Shades) =>
    `<path d="M60 50h112q10 0 10 10v144H70q-14 0-14-14V60z" fill="${dark}"/><path d="M66 182h112v18H68q-8-8-2-18z" fill="#fffaf0"/><path d="M62 42h112q8 0 8 8v132H70q-12 0-14 10V52q0-10 6-10z" fill="${main}"/><circle cx="142" cy="78" r="15" fill="#ffe08a"/><path d="M72 170q20-60 46-18 24-40 48 18z" fill="${light}"/><path d="M72 170q50-22 94 0z" fill="${pale}"/><path d="M78 64h38M78 78h24" stroke="#fff" stroke-width="7" stroke-linecap="round"/>`,
  ball: ({ main, light, deep }: Shades) =>
    `<circle cx="120" cy="132" r="72" fill="${main}"/><path d="M64 112q10-42 48-48-26 22-30 58-20 6-18-10z" fill="${light}" opacity=".7"/><path d="M120 60v144M48 132h144M68 82c36 26 36 74 0 100M172 82c-36 26-36 74 0 100" fill="none" stroke="${deep}" stroke-width="4.5"/>`,
  mat: ({ main, light, dark }: Shades) =>
    `<path d="M70 150L164 82l46 60-90 62z" fill="${light}"/><path d="M164 82l46 60-8 6-46-60z" fill="${main}"/><path d="M40 154l94-70q30 4 32 40l-92 72z" fill="${main}"/><circle cx="68" cy="172" r="32" fill="${dark}"/><path d="M68 172m-23 0a23 23 0 1 1 23 23 16 16 0 1 1 4-31 9 9 0 1 1-5 13" fill="none" stroke="${light}" stroke-width="5"/><path d="M106 104q24 10 28 44" stroke="${dark}" stroke-width="8" fill="none"/>`,
  tent: ({ main, light, dark, deep }: Shades) =>
    `<path d="M24 204L120 62l96 142z" fill="${main}"/><path d="M120 62l96 142h-52z" fill="${dark}"/><path d="M120 104l44 100H76z" fill="${deep}"/><path d="M120 104l-44 100H60z" fill="${light}"/><path d="M120 62l-6-14M24 204l-12 4M216 204l12 4" stroke="${deep}" stroke-width="4" stroke-linecap="round"/>${shine('M44 186L112 84l-52 102z', 0.25)}`,
  noodles: ({ main, light, dark }: Shades) =>
    `<path d="M150 122L206 40M164 126L222 50" stroke="#8a5a3c" stroke-width="6" stroke-linecap="round"/><path d="M38 116h164q-2 58-50 80v8H88v-8q-48-22-50-80z" fill="${main}"/><path d="M48 146q72 18 144 0l-6 14q-66 16-132 0z" fill="${light}"/><ellipse cx="120" cy="116" rx="82" ry="20" fill="${dark}"/><ellipse cx="120" cy="117" rx="74" ry="16" fill="#e8a04a"/>
    <path d="M60 118q20-12 40 0t40 0 40-2M72 124q18-10 34 0t34 0 30-2M80 110q18-8 36 0t36 0" fill="none" stroke="#ffe7a8" stroke-width="5" stroke-linecap="round"/><ellipse cx="92" cy="108" rx="19" ry="10" fill="#fff"/><circle cx="92" cy="108" r="6" fill="#f5a623"/><path d="M126 102l22-4 4 12-22 4z" fill="#a9533a"/><path d="M96 84q-10-12 0-24M122 80q-10-12 0-24" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
  hotpot: ({ main, light, dark, deep }: Shades) =>
    `<path d="M26 124h188" stroke="${deep}" stroke-width="14" stroke-linecap="round"/><path d="M38 116h164q0 62-40 82H78q-40-20-40-82z" fill="${dark}"/><path d="M84 198h72v6H84z" fill="${deep}"/><ellipse cx="120" cy="114" rx="84" ry="32" fill="${light}"/><ellipse cx="120" cy="114" rx="74" ry="26" fill="#fff1d6"/><path d="M120 88c-96 0-98 52 0 52 24-8 24-20 0-26s-24-18 0-26z" fill="${main}"/>
    <g fill="#fff" opacity=".75"><circle cx="78" cy="108" r="5"/><circle cx="96" cy="126" r="4"/><circle cx="66" cy="120" r="3"/></g><path d="M86 98l16 6M60 108l10 2" stroke="#7c1f16" stroke-width="5" stroke-linecap="round"/><path d="M146 106q8-8 18 0-8 8-18 0z" fill="#6fb04a"/><circle cx="160" cy="122" r="7" fill="#f3c9a5"/><path d="M92 74q-10-12 0-24M120 68q-10-12 0-24M148 74q-10-12 0-24" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
  skewers: ({ main, light, dark, deep }: Shades) =>
    `<ellipse cx="120" cy="182" rx="96" ry="22" fill="#fff"/><ellipse cx="120" cy="178" rx="84" ry="16" fill="#eee5da"/>${[
      -1, 0, 1,
    ]
      .map(
        (place) =>
          `<g transform="rotate(${place * 20} 120 240)"><path d="M120 188V36" stroke="#c79a62" stroke-width="5" stroke-linecap="round"/><rect x="105" y="52" width="30" height="27" rx="9" fill="${main}"/><rect x="107" y="82" width="26" height="13" rx="6" fill="#7dbb6b"/><rect x="105" y="98" width="30" height="27" rx="9" fill="${dark}"/><rect x="107" y="128" width="26" height="13" rx="6" fill="#f0b44c"/><rect x="105" y="144" width="30" height="25" rx="9" fill="${main}"/><path d="M111 60h10M111 107h10M111 152h10" stroke="${place ? light : deep}" stroke-width="4" stroke-linecap="round" opacity=".6"/></g>`,
      )
      .join('')}`,
  burger: ({ main, light, dark }: Shades) =>
    `<path d="M44 116q4-64 76-64t76 64z" fill="#e6a356"/><path d="M58 104q8-38 42-42-24 16-26 42z" fill="#f6cd93"/><g fill="#fff3d9"><ellipse cx="98" cy="74" rx="6" ry="3.5"/><ellipse cx="128" cy="68" rx="6" ry="3.5"/><ellipse cx="152" cy="84" rx="6" ry="3.5"/><ellipse cx="118" cy="90" rx="6" ry="3.5"/></g>
    <path d="M38 118q14 18 28 2 14 18 28 2 14 18 26 2 14 18 28 0 14 18 28 0 12 12 26-6v-4H38z" fill="#7dbb6b"/><path d="M48 128h144l-34 20-26-14z" fill="#ffd24d"/><rect x="42" y="138" width="156" height="26" rx="13" fill="${dark}"/><rect x="46" y="162" width="148" height="10" rx="5" fill="${main}"/><path d="M46 172h148v10q0 22-24 22H70q-24 0-24-22z" fill="#e6a356"/><path d="M60 180h60" stroke="${light}" stroke-width="5" stroke-linecap="round" opacity=".6"/>`,
  steamer: ({ main, light, pale, dark }: Shades) =>
    `<path d="M36 158h168v32q0 14-14 14H50q-14 0-14-14z" fill="${dark}"/><path d="M36 172h168M36 188h168" stroke="${main}" stroke-width="4"/><path d="M30 122h180v30q0 10-10 10H40q-10 0-10-10z" fill="${main}"/><path d="M30 136h180" stroke="${dark}" stroke-width="4"/><ellipse cx="120" cy="122" rx="90" ry="24" fill="${light}"/><ellipse cx="120" cy="120" rx="78" ry="18" fill="${pale}"/>
    ${[
      [80, 108],
      [160, 108],
      [120, 116],
    ]
      .map(
        ([x, y]) =>
          `<g transform="translate(${x} ${y})"><path d="M-31 4q0-36 31-36t31 36q-31 16-62 0z" fill="#fffaf2"/><path d="M0-32q-4 14-16 20M0-32q4 14 16 20M0-32v22" stroke="#e0d2bd" stroke-width="3" fill="none" stroke-linecap="round"/></g>`,
      )
      .join(
        '',
      )}<path d="M86 62q-10-12 0-24M120 58q-10-12 0-24M154 62q-10-12 0-24" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".85"/>`,
  milktea: ({ main, light, pale, dark }: Shades) =>
    `<path d="M128 70l14-46" stroke="${dark}" stroke-width="10" stroke-linecap="round"/><path d="M64 74h112l-14 120q-2 10-12 10H90q-10 0-12-10z" fill="${pale}"/><path d="M68 104h104l-11 88q-1 8-10 8H89q-9 0-10-8z" fill="${main}"/><path d="M68 104h104l-3 22q-48 16-98 0z" fill="${light}"/><rect x="56" y="62" width="128" height="16" rx="8" fill="#fff"/>
    <g fill="#4a2c22"><circle cx="94" cy="190" r="8"/><circle cx="112" cy="186" r="8"/><circle cx="130" cy="191" r="8"/><circle cx="147" cy="186" r="8"/><circle cx="102" cy="173" r="8"/><circle cx="122" cy="170" r="8"/><circle cx="141" cy="171" r="8"/></g>${shine('M74 84h10l10 112h-8z')}`,
  cake: ({ main, light, pale, dark }: Shades) =>
    `<ellipse cx="120" cy="194" rx="94" ry="12" fill="#fff"/><path d="M44 112h152v72q-76 20-152 0z" fill="${pale}"/><path d="M44 140q76 22 152 0v14q-76 22-152 0z" fill="${main}"/><path d="M44 104h152v20q-8 20-19 2-10 24-22 4-12 20-24 2-12 24-24 0-12 18-22-2-12 20-22-4-10 14-19-4z" fill="${light}"/><ellipse cx="120" cy="104" rx="76" ry="20" fill="#fffaf5"/>
    ${[82, 120, 158].map((x) => `<path d="M${x - 13} 88q13-12 26 0 0 16-13 24-13-8-13-24z" fill="#e2483d"/><path d="M${x - 9} 84q9 8 18 0l-9-8z" fill="#6fb04a"/>`).join('')}<path d="M120 74V46" stroke="${dark}" stroke-width="5"/><path d="M120 26q11 12 0 20-11-8 0-20z" fill="#ffb445"/>`,
  scissors: ({ main, light, dark }: Shades) =>
    `<g fill="none" stroke="${main}" stroke-width="13"><ellipse cx="84" cy="176" rx="21" ry="24" transform="rotate(24 84 176)"/><ellipse cx="156" cy="176" rx="21" ry="24" transform="rotate(-24 156 176)"/></g><path d="M94 156L150 36q12 16 4 36l-44 92z" fill="#c3cad3"/><path d="M146 156L90 36q-12 16-4 36l44 92z" fill="#e4e8ed"/><path d="M90 36l38 82" stroke="#fff" stroke-width="4"/><circle cx="120" cy="122" r="8" fill="${dark}"/><circle cx="120" cy="122" r="3" fill="${light}"/>`,
  microphone: ({ main, light, dark, deep }: Shades) =>
    `<g transform="rotate(32 120 130)"><path d="M104 96h32l-8 104q-8 8-16 0z" fill="${deep}"/><path d="M108 104h7l2 92q-4 2-5-2z" fill="#fff" opacity=".25"/><rect x="94" y="86" width="52" height="16" rx="5" fill="${dark}"/><circle cx="120" cy="56" r="37" fill="${main}"/><path d="M87 42h66M83 56h74M87 70h66M106 22v68M120 19v74M134 22v68" stroke="${light}" stroke-width="3.5" opacity=".8"/></g><path d="M48 120V74l30-8v42" fill="none" stroke="${dark}" stroke-width="6"/><ellipse cx="40" cy="121" rx="11" ry="8" fill="${dark}"/><ellipse cx="70" cy="109" rx="11" ry="8" fill="${dark}"/>`,
  popcorn: ({ main, pale, dark }: Shades) =>
    `<g fill="#fff3c9" stroke="#efd58a" stroke-width="3">${[
      [78, 92],
      [104, 76],
      [134, 74],
      [162, 92],
      [92, 58],
      [120, 46],
      [148, 60],
      [120, 94],
    ]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="19"/>`)
      .join(
        '',
      )}</g><path d="M56 98h128l-16 98q-1 8-9 8H81q-8 0-9-8z" fill="#fff"/><path d="M56 98h24l10 106h-9q-8 0-9-8zM104 98h32l-3 106h-26zM160 98h24l-16 98q-1 8-9 8h-9z" fill="${main}"/><path d="M56 98h128l-2 12H58z" fill="${dark}" opacity=".25"/><circle cx="120" cy="152" r="22" fill="${pale}"/><path d="M114 141l18 11-18 11z" fill="${dark}"/>`,
  dumbbell: ({ main, light, dark, deep }: Shades) =>
    `<g transform="rotate(-14 120 150)"><rect x="70" y="140" width="100" height="17" rx="6" fill="#c3cad3"/><path d="M92 140v17M106 140v17M120 140v17M134 140v17M148 140v17" stroke="#98a2ae" stroke-width="3"/>${[
      [50, 98, 26, 102, main],
      [30, 112, 20, 74, dark],
      [164, 98, 26, 102, main],
      [190, 112, 20, 74, dark],
    ]
      .map(
        ([x, y, width, height, fill]) =>
          `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="8" fill="${fill}"/>`,
      )
      .join(
        '',
      )}<path d="M57 108v80M171 108v80" stroke="${light}" stroke-width="5" stroke-linecap="round"/><path d="M12 149h18M210 149h18" stroke="${deep}" stroke-width="10" stroke-linecap="round"/></g>`,
  washer: ({ main, light, pale, dark, deep }: Shades) =>
    `<rect x="50" y="36" width="140" height="168" rx="14" fill="#fff"/><path d="M50 50q0-14 14-14h112q14 0 14 14v24H50z" fill="${light}"/><rect x="64" y="48" width="42" height="14" rx="4" fill="#fff"/><circle cx="150" cy="55" r="8" fill="${dark}"/><circle cx="172" cy="55" r="5" fill="${main}"/><circle cx="120" cy="138" r="52" fill="${dark}"/><circle cx="120" cy="138" r="42" fill="${pale}"/>
    <path d="M78 140q21-16 42 0t42 0q-2 40-42 40t-42-40z" fill="${main}"/><path d="M96 128q10-22 28-8t26-4q-2 18-20 18t-34-6z" fill="#fff"/><circle cx="100" cy="112" r="6" fill="#fff"/><circle cx="140" cy="108" r="4" fill="#fff"/><path d="M62 204h20M158 204h20" stroke="${deep}" stroke-width="5"/>`,
  paw: ({ main, light, dark }: Shades) =>
    `<g fill="${main}"><ellipse cx="60" cy="118" rx="19" ry="26" transform="rotate(-24 60 118)"/><ellipse cx="97" cy="76" rx="20" ry="29" transform="rotate(-8 97 76)"/><ellipse cx="143" cy="76" rx="20" ry="29" transform="rotate(8 143 76)"/><ellipse cx="180" cy="118" rx="19" ry="26" transform="rotate(24 180 118)"/><path d="M120 112c32 0 62 42 54 72-8 26-34 18-54 18s-46 8-54-18c-8-30 22-72 54-72z"/></g><path d="M84 172q4-32 34-46-20 24-18 48-12 10-16-2z" fill="${light}"/><path d="M92 58q4-6 10-6M138 58q4-6 10-6" stroke="${light}" stroke-width="6" stroke-linecap="round"/><path d="M100 196q20-8 40 0" stroke="${dark}" stroke-width="4" fill="none" opacity=".4"/>`,
} satisfies Record<string, (shades: Shades) => string>;

export type Drawing = keyof typeof drawings;
