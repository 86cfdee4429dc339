import type { ComponentChildren } from 'preact';
import { FocusNode } from '@/toolkit/FocusNode';
import { allow, digitsOnly, maxLength } from '@/toolkit/formatters';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';

/** Every kind of text field, and a log of their events. */
export default view(() => new FieldsPieceState());

class FieldsPieceState extends ViewState {
  private amount = new TextController('12');
  private search = new FocusNode();
  private log: string[] = [];
  private panel = false;

  override initState() {
    this.own(this.amount.listen((text) => this.tell(`amount: ${text}`)));
    this.own(this.search.listen((focused) => this.setState(() => (this.panel = focused))));
  }

  private tell(line: string) {
    this.setState(() => (this.log = [...this.log, line]));
  }

  build() {
    return (
      <div class="flex h-full flex-col bg-panel text-ink">
        <Row label="Search">
          <TextField
            focus={this.search}
            hint="what"
            action="search"
            onSubmit={(text) => this.tell(`search: ${text}`)}
          />
        </Row>
        {this.panel && (
          <Tappable class="p-3 text-blue-500" onTap={() => this.tell('panel taken')}>
            panel that goes with the focus
          </Tappable>
        )}
        <Row label="Amount">
          <TextField
            label="Amount"
            controller={this.amount}
            formatters={[allow(/[0-9.]/)]}
            keyboard="decimal"
          />
        </Row>
        <Row label="Again">
          <TextField label="Again" controller={this.amount} class="text-right" />
        </Row>
        <Row label="Code">
          <TextField label="Code" formatters={[digitsOnly, maxLength(4)]} keyboard="number" />
        </Row>
        <Row label="Password">
          <TextField label="Password" isPassword />
        </Row>
        <Row label="Letter">
          <TextField lines={3} hint="several lines" />
        </Row>
        <Row label="Region" onTap={() => this.tell('region row')}>
          <TextField disabled hint="choose" />
        </Row>
        <Tappable
          class="p-3 text-blue-500"
          onTap={() => {
            this.amount.text = '99';
          }}
        >
          set the amount
        </Tappable>
        <ol class="grow overflow-y-auto p-3 text-sm" data-log>
          {this.log.map((line, index) => (
            <li key={index}>{line}</li>
          ))}
        </ol>
      </div>
    );
  }
}

interface RowProps {
  label: string;
  onTap?: () => void;
  children: ComponentChildren;
}

function Row({ label, onTap, children }: RowProps) {
  return (
    <Tappable class="flex border-b border-faint p-3" onTap={onTap} aria-label={label}>
      <span class="w-24 shrink-0">{label}</span>
      {children}
    </Tappable>
  );
}
