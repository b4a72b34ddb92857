/*
 * Draws five numbered guides and one flow chart, each with its title and aspect ratio. Both kinds
 * share one frame, and the index from `map` sets how far down each step or stage lies.
 */
import carGlyph from 'lucide-static/dist/esm/icons/car-front.mjs';
import fogGlyph from 'lucide-static/dist/esm/icons/cloud-fog.mjs';
import flameGlyph from 'lucide-static/dist/esm/icons/flame.mjs';
import tyreGlyph from 'lucide-static/dist/esm/icons/life-buoy.mjs';
import wrenchGlyph from 'lucide-static/dist/esm/icons/wrench.mjs';
import { canvas, circle, element, lettering, outline, path, place, rect, solid, WHITE } from '@/icons/draw';

const BLUE = '#2753F0';
const PALE = '#F1F5FF';
const INK = '#333333';

/**
 * The screen uses the title as React key and label, so titles must differ. Note that the height
 * comes before the width.
 */
const poster = (title: string, height: number, width: number, ...shapes: string[]) => ({
  title,
  aspectRatio: width / height,
  xml: canvas(
    width,
    height,
    solid(PALE, rect(0, 10, width, height - 20, 20)),
    element('g', { 'font-family': 'sans-serif' }, ...shapes),
  ),
});

const step = (text: string, index: number) => {
  // Three steps lie at 180, 260 and 340. A fourth at 420 would fall on the lower edge of the
  // panel, which ends at 430 - 10.
  const y = 180 + index * 80;
  return (
    solid(BLUE, circle(72, y, 22)) +
    solid(WHITE, lettering(String(index + 1), 72, y + 10, 28)) +
    solid(INK, element('text', { x: 114, y: y + 11, 'font-size': 30 }, text))
  );
};

const guide = (title: string, glyph: string, ...steps: string[]) =>
  poster(
    title,
    430,
    750,
    solid(BLUE, rect(0, 10, 750, 106, 20)),
    place(72, 63, 52, outline(WHITE, glyph)),
    solid(WHITE, element('text', { x: 114, y: 77, 'font-size': 38, 'font-weight': 'bold' }, title)),
    ...steps.map(step),
  );

const stage = (text: string, index: number) => {
  // Boxes 110 high every 176 leave gaps of 66. The second starts at 346, and its arrow runs from
  // 294 to 332, 14 clear of both boxes.
  const y = 170 + index * 176;
  const arrow = index > 0 ? outline(BLUE, path(`M335 ${y - 52}v38m-14-14 14 14 14-14`), 5) : '';
  return arrow + outline(BLUE, rect(60, y, 550, 110, 16), 3, WHITE) + solid(INK, lettering(text, 335, y + 66, 30));
};

/**
 * Six stages end at 1050 + 110 = 1160; a seventh would need a taller poster.
 */
const flowChart = (title: string, ...stages: string[]) =>
  poster(title, 1250, 670, solid(BLUE, lettering(title, 335, 108, 42)), ...stages.map(stage));

export const emergencyPictures = [
  guide(
    '交通事故',
    carGlyph,
    '立即停车，开启危险报警闪光灯',
    '在来车方向放置三角警告牌',
    '人员撤到安全地带，救助伤员并报警',
  ),
  guide(
    '车辆起火',
    flameGlyph,
    '靠边停车，熄火并切断电源',
    '初起火情站在上风处用灭火器扑救',
    '火势扩大时远离车辆，拨打 119',
  ),
  guide(
    '行驶中爆胎',
    tyreGlyph,
    '双手握紧方向盘，保持直线行驶',
    '松开油门缓慢减速，切勿急刹车',
    '靠边停稳，做好警示后等待救援',
  ),
  guide(
    '车辆故障',
    wrenchGlyph,
    '开启危险报警闪光灯，移至安全位置',
    '高速公路在车后 150 米外放置警告牌',
    '人员撤到护栏外，报警并联系车队长',
  ),
  guide(
    '恶劣天气',
    fogGlyph,
    '降低车速，加大跟车距离',
    '按规定开启雾灯、近光灯和示廓灯',
    '无法安全行驶时就近驶入服务区',
  ),
  flowChart(
    '突发事件上报流程',
    '停车警示，确保人员安全',
    '视情况拨打 122、120、119',
    '电话报告车队长',
    '拍照取证，保护现场和货物',
    '在应用中上报异常事件',
    '配合处理，听从调度安排',
  ),
];
