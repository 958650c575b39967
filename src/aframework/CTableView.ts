import { type Node, type Point, type Prefab, part, prop, ScrollView, type Touch } from '#engine';
import { CTableViewCell } from './CTableViewCell';
import { CustomNodePool } from './CustomNodePool';

/** Seconds between the end of an ordered movement and the cells that it brings into view. */
const restTime = 0.03;
/** Nearer than this to an edge is at the edge. */
const hair = 0.5;

/**
 * A grid of cells that scrolls down or, as a horizontal list, to the right. A line is a row of the one and a column of
 * the other. However many entries there are, only the lines in view have cells.
 */
export class CTableView extends ScrollView {
  /** Space before the first column and above the first row. */
  @prop paddingLeft = 0;
  @prop paddingTop = 0;
  /** What cells are made from: its root has a `CTableViewCell` and the size of a cell. */
  @prop pbItem: Prefab | null = null;
  /** Between columns (x) and between rows (y). */
  @prop spacing: Point = { x: 0, y: 0 };
  /** Move a horizontal list by one column, and are seen while there is one to move to. */
  @part({ optional: true }) btn_right?: Node;
  @part({ optional: true }) btn_left?: Node;

  /** Called just before the cells' `scrollEnd`. */
  scrollEndListener: (() => void) | undefined;

  protected _cellPool = new CustomNodePool('BaseTableViewCell');
  protected _cellData: readonly unknown[] = [];
  protected _cells: (CTableViewCell | undefined)[] = [];
  protected _isInit = false;
  protected _viewCol = 0;
  protected _viewColLimit = 0;
  protected _viewRow = 0;
  protected _viewRowLimit = 0;
  protected _viewW = 0;
  protected _viewH = 0;
  protected _itemW = 0;
  protected _itemH = 0;
  /** The first line in view. */
  protected _curRowIndex = -1;
  protected _itemVecs = new Map<number, Point>();
  /** Where the columns of a vertical list and the rows of a horizontal one lie. */
  protected _rowXs: number[] = [];
  protected _rowYs: number[] = [];
  /** The lines that have cells now. */
  protected _curIndexs: number[] = [];

  private isJumping = false;
  /** Makes the next cell of a stepped refresh. */
  private step: (() => void) | undefined;

  // The grid

  /** Fixes the rows of a horizontal list; 0 for as many as fit. */
  setLimitRow(rows: number): void {
    if (rows === this._viewRowLimit) return;
    this._viewRowLimit = rows;
    if (this._isInit) this.onViewSize();
  }

  /** Fixes the columns of a vertical list; 0 for as many as fit. */
  setLimitCol(columns: number): void {
    if (columns === this._viewColLimit) return;
    this._viewColLimit = columns;
    if (this._isInit) this.onViewSize();
  }

  /** Measures the view and the cells, once. */
  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    this.measure();
    this.frame.on('size', this.onViewSize, this);
    this.btn_left?.on('touch-end', this.clickToLeft, this);
    this.btn_right?.on('touch-end', this.clickToRight, this);
  }

  private measure(): void {
    const [width, height] = this.pbItem?.size ?? [0, 0];
    if (width <= 0 || height <= 0) throw new Error(`The cells of the list "${this.node.name}" have no size`);
    this._itemW = width;
    this._itemH = height;
    this._viewW = this.frame.width;
    this._viewH = this.frame.height;
    this._viewCol = this._viewColLimit || Math.max(1, Math.ceil(this._viewW / width));
    this._viewRow = this._viewRowLimit || Math.max(1, Math.ceil(this._viewH / height));
    const left = this.paddingLeft + width / 2 - this._viewW / 2;
    const top = this._viewH / 2 - this.paddingTop - height / 2;
    const { x, y } = this.spacing;
    this._rowXs = Array.from({ length: this._viewCol }, (_, column) => left + column * (width + x));
    this._rowYs = Array.from({ length: this._viewRow }, (_, row) => top - row * (height + y));
    this._itemVecs.clear();
  }

  /** The screen has taken another shape: the same stretch of the list is built anew. */
  private onViewSize(): void {
    const { x, y } = this.offset;
    this.measure();
    this.clear();
    this.fillAt(x, y);
  }

  private fillAt(x: number, y: number): void {
    this.fitContent();
    this.jump({ x: -x, y });
    this._countFreshIndexs();
  }

  get cellMaxCount(): number {
    return this._cellData.length;
  }
  get cellMaxRow(): number {
    return Math.ceil(this.cellMaxCount / this._viewCol);
  }
  get cellMaxCol(): number {
    return Math.ceil(this.cellMaxCount / this._viewRow);
  }

  get contentMaxHeight(): number {
    return this.paddingTop + this.cellMaxRow * (this._itemH + this.spacing.y);
  }
  get contentMaxWidth(): number {
    return this.paddingLeft + this.cellMaxCol * (this._itemW + this.spacing.x);
  }

  get contentHeight(): number {
    return this.content.height;
  }
  set contentHeight(height: number) {
    this.content.height = height;
  }
  set contentWidth(width: number) {
    this.content.width = width;
  }

  /** Across the list the content lies in the middle of the view, from which the cells count. */
  private fitContent(): void {
    const { x, y, width, height } = this.frame.box;
    if (this.vertical) {
      this.content.anchorX = 0.5;
      this.content.x = x + width / 2;
      this.contentHeight = this.contentMaxHeight;
    } else {
      this.content.anchorY = 0.5;
      this.content.y = y + height / 2;
      this.contentWidth = this.contentMaxWidth;
    }
  }

  private get cellsPerLine(): number {
    return this.vertical ? this._viewCol : this._viewRow;
  }

  /** Where the first line begins, from the edge at which the list begins. */
  private get lead(): number {
    return this.vertical ? this.paddingTop : this.paddingLeft;
  }

  /** From one line to the next. */
  private get stride(): number {
    return this.vertical ? this._itemH + this.spacing.y : this._itemW + this.spacing.x;
  }

  /** The line of a cell. */
  protected _itemIndexToIndex(cellIndex: number): number {
    return Math.floor(cellIndex / this.cellsPerLine);
  }

  /** The cells of a line. */
  protected _getItemIndexs(line: number): number[] {
    const length = this.cellsPerLine;
    return Array.from({ length }, (_, place) => line * length + place);
  }

  /** Whether there is no such line. */
  protected _siderectindex(line: number): boolean {
    const count = this.vertical ? this.cellMaxRow : this.cellMaxCol;
    return !(line >= 0 && line < count);
  }

  /** Where a cell lies in the content. */
  protected _getVec(index: number): Point {
    const known = this._itemVecs.get(index);
    if (known) return known;
    const start = this.lead + this._itemIndexToIndex(index) * this.stride;
    const place = index % this.cellsPerLine;
    const position = this.vertical
      ? { x: this._rowXs[place]!, y: -start - this._itemH / 2 }
      : { x: start + this._itemW / 2, y: this._rowYs[place]! };
    this._itemVecs.set(index, position);
    return position;
  }

  // Entries

  /** Shows these entries, from the first on. */
  setCellData(list?: readonly unknown[] | null): void {
    this.init();
    this._cellData = [];
    this.clear();
    this._cellData = [...(list ?? [])];
    this.fillAt(0, 0);
  }

  /** Shows other entries, and stays where it is. */
  changeCellData(list: readonly unknown[]): void {
    if (list.length === this.cellMaxCount) {
      this.freshCellData(list);
      return;
    }
    this.init();
    const { x, y } = this.offset;
    this.clear();
    this._cellData = [...list];
    this.fillAt(x, y);
  }

  /** Draws the cells where they are with other entries, of which there must be as many as before. */
  freshCellData(list: readonly unknown[]): void {
    this._cellData = list;
    this.stopScroll();
    this.reloadCells();
  }

  reloadCells(): void {
    for (const cell of this.built()) cell.reloadFresh(cell.curIndex, this._cellData[cell.curIndex]);
  }

  /** Gives back all cells and ends whatever was still to make or tell some. */
  clear(): void {
    this.stopScroll();
    this.cancelAll();
    for (const { curIndex } of this.built()) this._putCell(curIndex);
    this._cells = [];
    this._curRowIndex = -1;
    this._curIndexs = [];
  }

  // Cells

  /** The cells there are, by the index of their entries. */
  get cells(): readonly (CTableViewCell | undefined)[] {
    return this._cells;
  }

  private built(): CTableViewCell[] {
    return this._curIndexs
      .flatMap((line) => this._getItemIndexs(line))
      .map((index) => this._cells[index])
      .filter((cell): cell is CTableViewCell => cell?.isValid === true);
  }

  /** Gives back the cells of lines that have left the view and makes those of lines that came into it. */
  protected _countFreshIndexs(stepped = false): void {
    const { x, y } = this.offset;
    const distance = this.vertical ? y : Math.max(0, -x);
    const first = Math.max(0, Math.floor((distance - this.lead) / this.stride));
    if (this._siderectindex(first)) return;
    this._curRowIndex = first;
    const before = this._curIndexs;
    this._curIndexs = [];
    // The first line may be half out of view, so that one more than fits is to be seen.
    const last = first + (this.vertical ? this._viewRow : this._viewCol);
    for (let line = first; line <= last && !this._siderectindex(line); line++) this._curIndexs.push(line);
    const gone = before.filter((line) => !this._curIndexs.includes(line));
    for (const index of gone.flatMap((line) => this._getItemIndexs(line))) this._putCell(index);
    this._freshListItems(
      this._curIndexs.flatMap((line) => this._getItemIndexs(line)),
      stepped,
    );
  }

  /** Makes the missing cells, all now or one in each frame. */
  protected _freshListItems(indexs: readonly number[], stepped: boolean, done?: () => void): void {
    // A refresh knows all that is in view: what an earlier one hadn't come to is in it, or out of view again.
    if (this.step) this.cancel(this.step);
    if (!stepped) {
      for (const index of indexs) this._newCell(index);
      this.after(this.scrollEndDelay, () => this.onScrollEnd());
      return;
    }
    const missing = indexs.filter((index) => !this._cells[index] && this.hasEntry(index));
    const step = (): void => {
      const index = missing.shift();
      if (index !== undefined) this._newCell(index);
      if (missing.length > 0) return;
      this.cancel(step);
      this.onStepsEnd(done);
    };
    this.step = step;
    this.every(0, step);
  }

  /** Seconds from a refresh to the `scrollEnd` of the cells. */
  protected get scrollEndDelay(): number {
    return 0.1;
  }

  /** A stepped refresh has made its last cell. */
  protected onStepsEnd(done?: () => void): void {
    done?.();
    this.onScrollEnd();
  }

  private hasEntry(index: number): boolean {
    return this._cellData[index] !== undefined && this._cellData[index] !== null;
  }

  protected _newCell(index: number): void {
    if (this._cells[index] || !this.hasEntry(index)) return;
    const cell = this._getCell();
    this._cells[index] = cell;
    cell.reloadFresh(index, this._cellData[index]);
    cell.setPosition(this._getVec(index));
  }

  protected _getCell(): CTableViewCell {
    const node = this._cellPool.get() ?? this.pbItem!.create();
    const cell = node.get(CTableViewCell);
    if (!cell) throw new Error(`The list "${this.node.name}" needs a CTableViewCell on "${node.name}"`);
    this.content.append(node);
    cell.setupUi();
    cell.tbview = this;
    cell.reset();
    cell.show();
    return cell;
  }

  protected _putCell(index: number): void {
    const cell = this._cells[index];
    this._cells[index] = undefined;
    if (!cell?.isValid) return;
    cell.resetClear();
    this._cellPool.put(cell.node);
  }

  // Scrolling

  override onEnable(): void {
    this.events.on('scroll-began', this.onScrollBegin, this);
    this.events.on('scroll-ended', this.onScrollEnd, this);
    this.events.on('scrolling', this.onScrolling, this);
    super.onEnable();
  }

  override onDisable(): void {
    this.events.offOwner(this);
    super.onDisable();
  }

  override onDestroy(): void {
    this._cellPool.clear();
    super.onDestroy();
  }

  onScrollBegin(): void {}

  onScrollEnd(): void {
    this.scrollEndListener?.();
    // A cell's hook may scroll or fill the list: those that it gave back hear nothing any more.
    for (const cell of this.built()) if (cell.curIndex >= 0) cell.scrollEnd();
  }

  onScrolling(): void {
    if (!this.isJumping) this._countFreshIndexs();
    this.updataBtn();
  }

  /** For lists that share their touches with others: one between the cells goes no further. */
  protected keepOwn(touch: Touch): void {
    if (touch.target === this.node) touch.stop();
  }

  /** Moves at once. The refresh is the caller's. */
  private jump(offset: Partial<Point>): void {
    this.isJumping = true;
    this.scrollTo(offset);
    this.isJumping = false;
    this.updataBtn();
  }

  updataBtn(): void {
    if (!this.btn_left || !this.btn_right) return;
    const { offset, maxOffset } = this;
    this.btn_left.active = -offset.x > hair;
    this.btn_right.active = -offset.x < maxOffset.x - hair;
  }

  /** As read: down from the top, but to the left from the left edge. */
  getScrollOffset(): Point {
    return this.offset;
  }

  /** The offset that brings a line into the middle of the view. */
  getOffsetByIndex(line: number): Point {
    const start = this.lead + line * this.stride;
    return this.vertical
      ? { x: 0, y: Math.max(0, start - this._viewH / 2 + this._itemH / 2) }
      : { x: Math.max(0, start - this._viewW / 2 + this._itemW / 2), y: 0 };
  }

  /** Scrolls to an offset, counted down and to the right, at once or over so many seconds. */
  scrolltoPos(offset: Partial<Point>, time = 0): void {
    if (time > 0) this.scrollTo(offset, time);
    else this.jump(offset);
    this.cancel(this.freshStepped);
    this.after(Math.max(0, time) + restTime, this.freshStepped);
  }

  private freshStepped(): void {
    this._countFreshIndexs(true);
  }

  scrollToIndex(line: number, time?: number): void {
    this.scrolltoPos(this.getOffsetByIndex(line), time);
  }

  scrollToItemIndex(cellIndex: number, time?: number): void {
    this.scrollToIndex(this._itemIndexToIndex(cellIndex), time);
  }

  scrollToNextIndex(time?: number): void {
    this.scrollBy(1, time);
  }

  scrollToLastIndex(time?: number): void {
    this.scrollBy(-1, time);
  }

  private scrollBy(lines: number, time?: number): void {
    const { x, y } = this.offset;
    const way = lines * this.stride;
    this.scrolltoPos(this.vertical ? { x: 0, y: y + way } : { x: Math.abs(x) + way, y: 0 }, time);
  }

  clickToLeft(): void {
    this.scrollToLastIndex();
  }

  clickToRight(): void {
    this.scrollToNextIndex();
  }
}
