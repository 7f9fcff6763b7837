/*
 * Draws a bubble with lines of text and, at one show point, an arrow. addTip starts a line and
 * returns its id, and addSubTip appends pieces to that line. The labels get their places only in
 * recalcLayout, which also sizes the bubble, so call it after the lines are added or changed.
 * setPosition then keeps the bubble within the window. A touch outside or the timer fades and
 * removes it.
 */
#include "Game/UI/Tip/ItemTip.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Point;
using engine::Size;

namespace
{
constexpr float autoCloseSeconds = 3;
constexpr float fadeSeconds = 0.3f;
constexpr float vanishSeconds = 0.2f;

// Indexed by the distance from kTSP_TopLeft, so index 4 is the middle of the lower edge. The show
// points must keep this order.
constexpr Point anchors[] = {{0, 1}, {0.5f, 1}, {1, 1}, {0, 0}, {0.5f, 0}, {1, 0}}; ///< from kTSP_TopLeft on

TipItem makeItem(int alignment, const char* fontFile, int fontSize, const char* key, const char* text,
                 const engine::Color4B& color, float spacing)
{
    TipItem item;
    item.alignment = alignment;
    item.font = {fontFile ? fontFile : "", fontSize};
    item.key = key ? key : "";
    item.text = text ? text : "";
    item.color = color;
    item.spacing = spacing;
    return item;
}

void undoWrapping(const TipItem& item)
{
    // Lifts the width limit, so the label can be measured at its natural width again.
    item.label->setDimensions({});
    item.label->setString(item.text);
}
}

ItemTip* ItemTip::create(const char* frameName, const engine::Rect& capInsets, float maximumWidth, bool autoClose)
{
    const auto tip = new ItemTip;
    if (!engine::autoreleased(tip, tip->initWithSpriteFrameName(frameName, capInsets)))
        return nullptr;
    // Without a width above 0 the tip keeps its default maximum.
    if (maximumWidth > 0)
        tip->setMaximumWidth(maximumWidth);
    tip->setAutoClose(autoClose);
    return tip;
}

ItemTip::ItemTip()
{
    setAnchorPoint({0.5f, 0.5f});
}

ItemTip::~ItemTip() = default;

bool ItemTip::initWithSpriteFrameName(const char* frameName)
{
    return initWithSpriteFrameName(frameName, {});
}

bool ItemTip::initWithSpriteFrameName(const char* frameName, const engine::Rect& capInsets)
{
    m_arrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_hints_arrow.png");
    addChild(m_arrow, 1);
    m_background = engine::NineSliceSprite::createWithFrameName(frameName ? frameName : "", capInsets);
    if (!m_background)
        return false;
    addChild(m_background);
    setContentSize(m_background->getContentSize());
    return true;
}

void ItemTip::setContentSize(const Size& size)
{
    // The size may be set before the background exists; then only the node takes it.
    if (m_background)
    {
        m_background->setContentSize(size);
        m_background->setAnchorPoint({0, 0});
    }
    Node::setContentSize(size);
}

void ItemTip::setBackgroundOpacity(uint8_t opacity)
{
    m_background->setOpacity(opacity);
}

// Lines

int ItemTip::addTip(int alignment, const char* fontFile, int fontSize, const char* key, const char* text,
                    const engine::Color4B& color, float spacing)
{
    TipItem item = makeItem(alignment, fontFile, fontSize, key, text, color, spacing);
    // A line without text gets an id too, but no label, and recalcLayout passes over it together
    // with its pieces.
    item.id = ms_handlerCounter++;
    if (!item.text.empty())
        addLabel(item, false);
    m_tips.push_back(item);
    return item.id;
}

void ItemTip::addSubTip(int lineId, int alignment, const char* fontFile, int fontSize, const char* key,
                        const char* text, const engine::Color4B& color, float spacing)
{
    const auto line = std::ranges::find(m_tips, lineId, &TipItem::id);
    // Empty texts are refused, so each piece in subTips has a label; clear and recalcLayout use it
    // without a check.
    if (!text || !*text || line == m_tips.end())
        return;
    TipItem item = makeItem(alignment, fontFile, fontSize, key, text, color, spacing);
    item.id = lineId;
    addLabel(item, alignment == kTipAlignmentRight);
    line->subTips.push_back(item);
}

void ItemTip::addLabel(TipItem& item, bool isRightAligned)
{
    item.label = Label::create(item.text, item.font.file, static_cast<float>(item.font.size), {},
                               isRightAligned ? engine::HorizontalAlignment::Right : engine::HorizontalAlignment::Left,
                               engine::VerticalAlignment::Center);
    // The label takes no alpha with its colour, so that goes into the opacity.
    item.label->setColor({item.color.r, item.color.g, item.color.b});
    item.label->setOpacity(item.color.a);
    addChild(item.label);
}

void ItemTip::clear()
{
    for (const TipItem& line : m_tips)
    {
        if (line.label)
            line.label->removeFromParent();
        for (const TipItem& item : line.subTips)
            item.label->removeFromParent();
    }
    m_tips.clear();
}

// Layout

void ItemTip::recalcLayout(bool reset)
{
    // A maximum of 300 and a margin of 20 leave 260 for the text.
    const float available = m_maximumWidth - 2 * m_margin.width;
    float y = m_margin.height;
    float missing = 0; ///< the widest row's overflow
    // y grows upwards from the lower margin, so the last line is placed first and the first line
    // ends up on top.
    for (auto line = m_tips.rbegin(); line != m_tips.rend(); ++line)
    {
        if (!line->label)
            continue;
        // Without the reset, a line wrapped earlier keeps its old width even if the maximum has
        // grown.
        if (reset)
            undoWrapping(*line);
        // Only the first label of a line wraps, with its height left open. The pieces after it
        // keep their natural width.
        if (line->label->getContentSize().width > available)
            line->label->setDimensions({available, 0});
        const Size size = line->label->getContentSize();
        y += line->spacing;
        place(*line, m_margin.width, y, true);

        // For a left-aligned line this is its right end, where the next piece begins: x = 20 and a
        // width of 100 give 120.
        float end = line->label->getPositionX() + size.width;
        float width = size.width;
        for (const TipItem& item : line->subTips)
        {
            if (reset)
                undoWrapping(item);
            place(item, end, y, false);
            end += item.label->getContentSize().width;
            width += item.label->getContentSize().width;
        }
        // Widths of 200 and 100 with 260 available miss 40, so a bubble with a maximum of 300
        // becomes 340 wide.
        missing = std::max(missing, width - available);
        y += size.height;
    }
    // As missing never falls below 0, short texts still get the full maximum width.
    setContentSize({m_maximumWidth + missing, y + m_margin.height});
    // The new size moves the anchor point in points, and the arrow hangs on that.
    updateArrow();
}

void ItemTip::place(const TipItem& item, float x, float y, bool isFirst)
{
    Label& label = *item.label;
    const float right = m_maximumWidth - m_margin.width;
    label.setPositionY(y);
    switch (item.alignment)
    {
    case kTipAlignmentLeft:
        label.setAnchorPoint({0, 0});
        label.setPositionX(x);
        break;
    case kTipAlignmentCenter:
        label.setAnchorPoint({0.5f, 0});
        // A first label is centred in the bubble, a later piece in the rest of the row: between x
        // = 120 and a right limit of 280 it goes to 200.
        label.setPositionX(isFirst ? m_maximumWidth / 2 : (x + right) / 2);
        break;
    case kTipAlignmentRight:
        label.setAnchorPoint({1, 0});
        // Right-aligned labels ignore x and end at the margin.
        label.setPositionX(right);
        break;
    default:
        break;
    }
}

void ItemTip::setShowPoint(int point)
{
    // A point outside the table leaves the anchor as it is, but is still stored and hides the
    // arrow.
    if (point >= kTSP_TopLeft && point <= kTSP_BottomRight)
        setAnchorPoint(anchors[point - kTSP_TopLeft]);
    m_showPoint = point;
    updateArrow();
}

void ItemTip::updateArrow()
{
    const bool isShown = m_showPoint == kTSP_BottomCenter;
    m_arrow->setVisible(isShown);
    if (!isShown)
        return;
    // The part of the arrow that sticks out below the bubble; the remaining scaled 6.5 overlap its
    // edge.
    const float outside = m_arrow->getContentSize().height - adjusted(6.5f);
    const Point foot = getAnchorPointInPoints();
    m_arrow->setAnchorPoint({0.5f, 0});
    m_arrow->setPosition(foot.x, foot.y - outside);
    // Lifts the bubble so that the arrow's foot stands at the position. The lift adds to the
    // current position, so setPosition, which starts afresh, should come last. Node's own method
    // is used because the override calls updateArrow again.
    Node::setPosition(getPosition() + Point(0, outside));
}

void ItemTip::setPosition(const Point& position)
{
    // The corners are measured at full size, so a bubble that is still growing also fits once it
    // is done. The scale is put back below.
    const Point scale(getScaleX(), getScaleY());
    setScale(1);
    Node::setPosition(position);

    const Size window = engine::Director::instance()->getWindowSize();
    // World corners depend on the parent's transform, so the bubble should have its parent before
    // it is placed.
    const Point low = convertToWorldSpace({});
    const Point high = convertToWorldSpace({getContentSize().width, getContentSize().height});
    Point way;
    // A left edge at -15 moves it 15 to the right. If it also sticks out 25 on the right, both
    // corrections add up to -10.
    if (low.x < 0)
        way.x -= low.x;
    if (low.y < 0)
        way.y -= low.y;
    if (high.x > window.width)
        way.x -= high.x - window.width;
    if (high.y > window.height)
        way.y -= high.y - window.height;
    Node::setPosition(position + way);
    setScaleX(scale.x);
    setScaleY(scale.y);
    // The arrow's lift comes on top of the fitted position.
    updateArrow();
}

// Coming and going

void ItemTip::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
}

void ItemTip::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool ItemTip::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A touch on the bubble is claimed and has no further effect.
    if (engine::Rect({}, getContentSize()).contains(convertTouchToNodeSpace(touch)))
        return true;
    FX::setRecursiveShaderOpacity(this, fadeSeconds, 0);
    // The removal waits as long as the fade takes.
    runAction(engine::Sequence::create(
        {engine::Delay::create(fadeSeconds), engine::CallFunction::create({this, &ItemTip::removeSelf})}));
    return true;
}

void ItemTip::removeSelf()
{
    // Stops a pending automatic close.
    unscheduleAll();
    removeFromParent();
}

void ItemTip::setAutoClose(bool autoClose)
{
    // Repeating the same setting doesn't restart the timer.
    if (autoClose == m_autoClose)
        return;
    m_autoClose = autoClose;
    if (autoClose)
        scheduleOnce({this, &ItemTip::onAutoRemoveTip}, autoCloseSeconds);
    else
        unschedule({this, &ItemTip::onAutoRemoveTip});
}

void ItemTip::onAutoRemoveTip(float)
{
    unscheduleAll();
    FX::setRecursiveShaderOpacity(this, vanishSeconds, 128);
    runAction(engine::Sequence::create(
        {engine::ScaleTo::create(vanishSeconds, 1.2f), engine::CallFunction::create({this, &ItemTip::onDestroy})}));
    // Called while the bubble is still growing and fading, before its removal. Closing by a touch
    // outside doesn't come through here.
    m_closeHandler.call({engine::String::create("")});
}

void ItemTip::onDestroy()
{
    // Takes back the enlargement to 1.2 before the node leaves its parent.
    setScale(1);
    removeFromParent();
}
