/*
 * Shows a hint bubble at a touched point, with an optional name, third line and to-do button, and
 * takes it away again. create() makes the bubble the current one, then init() settles the texts,
 * sizes the background from them and places the labels on it. Entering the scene starts the
 * touches and the appearing animation; a timer or a touch outside starts the closing animation,
 * which ends with the removal. Children are placed in the bubble's own coordinates, so a flip
 * mirrors the whole layer and turns the labels back.
 */
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/TapTipsUtil.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
constexpr int closingTag = 1;
constexpr int nameTag = 100;
constexpr int tipsTag = 101;
constexpr int todoItemTag = 1;
constexpr float animationSeconds = 0.2f;

Label* makeLabel(const std::string& text, const CFontManager::fontConfig& font, float size)
{
    Label* const label = Label::create(text, font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(size));
    label->setColor(font.color);
    return label;
}

Label* makeName(const std::string& text)
{
    return makeLabel(text, CFontManager::shareFontManager()->getDialogTitleFont(), 11);
}

Label* makeTips(const std::string& text)
{
    return makeLabel(text, CFontManager::shareFontManager()->getBodyTextFont(false), 10);
}

engine::MenuItemSprite* findTodoItem(const Node& bubble)
{
    const Node* const menu = bubble.childByTag(CMaterialTapTipsLayer::todoMenuTag);
    return menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(todoItemTag)) : nullptr;
}

/// The scripts keep the player's to-do list.
bool isOnTodoList(engine::Dictionary* data)
{
    CLuaHelper::Values results;
    // The results are read only after a call that succeeded, so front() is not reached when the
    // script fails; the item then counts as not on the list.
    return CLuaHelper::executeGlobalFunction("mission_panel/controller.lua", "checkTodoAddedDict",
                                             {engine::LuaValue(data, "Dictionary")}, results, 1) &&
           CLuaHelper::getBoolValue(results.front());
}

// The selected look of the menu item stands for "on the list", so it has to be set again whenever
// the state or the button changes.
void showTodo(engine::MenuItemSprite* item, bool isAdded)
{
    if (isAdded)
        item->selected();
    else
        item->unselected();
}
}

CMaterialTapTipsLayer* CMaterialTapTipsLayer::create(int itemId, const char* tips, const char* name, float closeTime)
{
    return replaceCurrent(new CMaterialTapTipsLayer(itemId, tips, name), closeTime);
}

CMaterialTapTipsLayer::CMaterialTapTipsLayer(int itemId, const char* tips, const char* name)
    : m_itemId(itemId), m_name(name ? name : ""), m_tips(tips ? tips : "")
{
}

CMaterialTapTipsLayer::~CMaterialTapTipsLayer()
{
    // A replaced bubble may die after its successor has been registered, and must not clear the
    // successor's entry.
    if (m_pInstance == this)
        m_pInstance = nullptr;
}

bool CMaterialTapTipsLayer::init()
{
    // The order matters: the background is measured from the texts, and the labels are placed by
    // the height of the background.
    if (!Layer::init() || !getMaterialNameAndTips() || !addTipsBackground() || !addTipsMessage())
        return false;
    scheduleOnce({this, &CMaterialTapTipsLayer::removeTapTipsLayer}, m_closeTime);
    return true;
}

bool CMaterialTapTipsLayer::getMaterialNameAndTips()
{
    // A positive id overrides the texts given to the constructor; with 0 or less they stay. An
    // unknown item, one without a name or an empty hint makes init() fail.
    if (m_itemId > 0)
    {
        StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
        if (!item || item->getName().empty())
            return false;
        m_name = item->getName();
        m_tips = TapTipsUtil::getTapTips(item);
    }
    return !m_tips.empty();
}

// How it looks

bool CMaterialTapTipsLayer::addTipsBackground()
{
    // All five pieces must be there, though m_left and m_middle only lend their heights to the
    // layout and are not added as children here.
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    m_arrow = textures->spriteWithFrameNameSafe("panelui_hints_arrow.png");
    m_left = textures->spriteWithFrameNameSafe("panelui_hints_left.png");
    m_middle = textures->spriteWithFrameNameSafe("panelui_hints_middle.png");
    m_right = textures->spriteWithFrameNameSafe("panelui_hints_right.png");
    m_body = engine::NineSliceSprite::createWithFrameName("panelui_taptips.png");
    if (!m_arrow || !m_left || !m_middle || !m_right || !m_body)
        return false;
    adjustTipsBackgroundPosition();
    return true;
}

Size CMaterialTapTipsLayer::calculateTipsSize()
{
    return getTwoLineSize();
}

float CMaterialTapTipsLayer::getLineWidth(const std::string& text)
{
    // A label made only to be measured, with the same font and size as the hint that will be
    // shown.
    return makeTips(text)->getContentSize().width;
}

Size CMaterialTapTipsLayer::getTwoLineSize()
{
    const float width = std::max(getLineWidth(m_tips), makeName(m_name)->getContentSize().width);
    // The height is that of the arrow and the middle piece, less a small overlap. It does not
    // depend on the texts, which are not wrapped here.
    return {width + adjusted(20),
            m_arrow->getContentSize().height + m_middle->getContentSize().height - adjusted(1.5f)};
}

void CMaterialTapTipsLayer::adjustTipsBackgroundPosition()
{
    const Size size = calculateTipsSize();
    setContentSize(size);
    // The bubble's position is thus the middle of its lower edge. adjustTapTipsPosition() counts
    // half the width to either side of it, and flipY() mirrors around it.
    setAnchorPoint({0.5f, 0});
    setIgnoreAnchor(false);
    m_arrow->setAnchorPoint({0.5f, 0});
    m_arrow->setPosition(size.width / 2, adjusted(5));
    addChild(m_arrow, 1);
    m_body->setAnchorPoint({0.5f, 1});
    m_body->setPreferredSize({size.width, m_left->getContentSize().height});
    m_body->setPosition(size.width / 2, size.height);
    addChild(m_body);
}

bool CMaterialTapTipsLayer::addTipsMessage()
{
    const Size& size = getContentSize();
    const float body = m_body->getContentSize().height;
    const auto add = [this, &size, body](Label* label, float part, int tag)
    {
        // The part is counted down from the top edge. With a bubble 100 high and a body of 60, the
        // name sits at 82 and the hint at 64; a hint alone sits at 70, the middle of the body.
        label->setPosition(size.width / 2, size.height - part * body);
        addChild(label, 1, tag);
        return label;
    };
    if (!m_name.empty())
        m_nameLabel = add(makeName(m_name), 0.3f, nameTag);
    if (!m_tips.empty())
        m_tipsLabel = add(makeTips(m_tips), m_nameLabel ? 0.6f : 0.5f, tipsTag);
    return true;
}

// Needs the body and the first two labels in place. It spaces the lines anew but does not widen
// the bubble, so calculateTipsSize() has to allow for a long third line.
void CMaterialTapTipsLayer::addThirdLine(const std::string& text, const engine::Color3B& color)
{
    m_thirdLabel = makeTips(text);
    m_thirdLabel->setColor(color);
    addChild(m_thirdLabel, 1);

    const Size& size = getContentSize();
    const auto place = [&](Label* label, float part)
    { label->setPosition(size.width / 2, size.height - part * m_body->getContentSize().height); };
    // Three lines stand at quarters of the body, two at 0.3 and 0.7, and a single one in the
    // middle.
    if (m_nameLabel && m_tipsLabel)
    {
        place(m_nameLabel, 0.25f);
        place(m_tipsLabel, 0.5f);
        return place(m_thirdLabel, 0.75f);
    }
    Label* const other = m_nameLabel ? m_nameLabel.get() : m_tipsLabel.get();
    if (other)
        place(other, 0.3f);
    place(m_thirdLabel, other ? 0.7f : 0.5f);
}

void CMaterialTapTipsLayer::setMessageFont(const CFontManager::fontConfig& font)
{
    // Only font and color change; the size of the bubble, measured with the old font, and the
    // third line stay as they are.
    for (Label* const label : {m_tipsLabel.get(), m_nameLabel.get()})
        if (label)
        {
            label->setFontName(font.fontFile);
            label->setColor(font.color);
        }
}

bool CMaterialTapTipsLayer::addMaskLayer()
{
    addChild(MaskLayer::node({0, 0, 0, 0}));
    return true;
}

// Where it hangs

void CMaterialTapTipsLayer::adjustTapTipsPosition(engine::Touch* touch)
{
    adjustTapTipsPosition(GameScene::sharedInstance()->convertTouchToNodeSpace(touch));
}

void CMaterialTapTipsLayer::adjustTapTipsPosition(const Point& point)
{
    const Size& size = getContentSize();
    const Size window = engine::Director::instance()->getWindowSize();
    // Too high for the window, so it hangs below the point instead. A later call with a lower
    // point does not turn it back.
    if (point.y + size.height > window.height)
        flipY();
    const float half = size.width / 2;
    float shift = 0;
    // In a window 1000 wide, a bubble of 200 at x 30 needs a shift of 70, and at x 950 one of -50.
    // The arrow stays on the point.
    if (point.x < half)
        shift = half - point.x;
    else if (point.x + half > window.width)
        shift = window.width - point.x - half;
    // Moves only by the difference from the shift already applied, so repeated calls do not add
    // up: after a shift of 70, a point in the middle of the window moves everything back by 70.
    moveTipsBackgroundAndLabelBy(shift - std::exchange(m_shift, shift));
}

void CMaterialTapTipsLayer::moveTipsBackgroundAndLabelBy(float dx)
{
    for (Node* const node : {static_cast<Node*>(m_body.get()), static_cast<Node*>(m_nameLabel.get()),
                             static_cast<Node*>(m_tipsLabel.get()), static_cast<Node*>(m_thirdLabel.get()),
                             static_cast<Node*>(findTodoItem(*this))})
        if (node)
            node->setPositionX(node->getPositionX() + dx);
}

void CMaterialTapTipsLayer::flipY()
{
    // A second flip would swap the lines again and put them in the wrong order.
    if (std::exchange(m_isFlipped, true))
        return;
    // Mirrors the whole layer about its lower edge, which takes the arrow to the top. The labels
    // get a second mirroring of their own, so that their text stays readable.
    setScaleY(-1);
    for (Label* const label : {m_nameLabel.get(), m_tipsLabel.get(), m_thirdLabel.get()})
        if (label)
            label->setScaleY(-1);

    // The first line is on top again.
    Label* const first = m_nameLabel ? m_nameLabel.get() : m_tipsLabel.get();
    // With three lines the hint is the middle one and keeps its place. With a hint alone, first
    // and last are the same label and the swap changes nothing.
    Label* const last = m_thirdLabel ? m_thirdLabel.get() : m_tipsLabel.get();
    if (first && last)
    {
        const Point place = first->getPosition();
        first->setPosition(last->getPosition());
        last->setPosition(place);
    }
    if (m_thirdLabel || !m_nameLabel)
        return;
    // In the mirrored layer a smaller y is higher on the screen, so 0.9 does here what 1.1 does in
    // updateTodoBtn(): the button sits a little above the name.
    if (engine::MenuItemSprite* const todo = findTodoItem(*this))
    {
        todo->setScaleY(-todo->getScaleY());
        todo->setPositionY(0.9f * m_nameLabel->getPositionY());
    }
}

// The to-do list

void CMaterialTapTipsLayer::setTodoData(engine::Dictionary* data)
{
    if (!data)
        return;
    m_todoData = data;
    updateTodoBtn();
}

void CMaterialTapTipsLayer::updateTodoBtn()
{
    if (!m_todoData)
        return;
    // Without this a second call would leave two menus with the same tag.
    removeChildByTag(todoMenuTag, true);
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, the button's position is in the bubble's coordinates, as
    // moveTipsBackgroundAndLabelBy() and flipY() expect.
    menu->setPosition(0, 0);
    addChild(menu, 1, todoMenuTag);

    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // The sheet has to be loaded before its frames are asked for.
    textures->loadTextureSheet("MissionPanelImprove.plist");
    engine::MenuItemSprite* const item =
        engine::MenuItemSprite::create(textures->spriteWithFrameNameSafe("MissionPanelImprove_icon06.png"),
                                       textures->spriteWithFrameNameSafe("MissionPanelImprove_icon07.png"),
                                       textures->spriteWithFrameNameSafe("MissionPanelImprove_icon06.png"),
                                       {this, &CMaterialTapTipsLayer::onTodoPressed});
    Label* const label = m_nameLabel ? m_nameLabel.get() : m_tipsLabel.get();
    if (!item || !label)
        return;
    item->setScale(0.7f);
    const Size& text = label->getContentSize();
    const float width = item->getContentSize().width;
    // Right of the name: a name 80 wide at x 100 and a button 50 wide give 100 + 40 + 40 = 180.
    // Without a name the button goes above the hint, centred on it.
    const float x = m_nameLabel ? std::trunc(label->getPositionX() + text.width * 0.5f + width * 0.8f)
                                : std::trunc(label->getPositionX());
    const float y = m_nameLabel ? std::trunc(label->getPositionY() * 1.1f)
                                : std::trunc(label->getPositionY() + text.height + adjusted(5));
    item->setPosition(x, y);
    menu->addChild(item, 0, todoItemTag);

    // How far the button would stick out, by its width before scaling. In a bubble 200 wide the
    // button of 50 at x 180 sticks out by 5: the body grows by that and a margin, and label and
    // button both move 2.5 to the left, which keeps their distance.
    const float overflow = width * 0.5f + x - getContentSize().width;
    if (overflow > 0)
    {
        m_body->setPreferredSize({getContentSize().width + overflow + getApp()->getGraphicsContext()->adjustedX(5),
                                  m_left->getContentSize().height});
        label->setPositionX(label->getPositionX() - overflow * 0.5f);
        item->setPositionX(item->getPositionX() - overflow * 0.5f);
    }
    m_isTodo = isOnTodoList(m_todoData);
    showTodo(item, m_isTodo);
}

void CMaterialTapTipsLayer::onTodoPressed(engine::Object*)
{
    engine::MenuItemSprite* const item = findTodoItem(*this);
    if (!item)
        return;
    // The state changes only when the update succeeds. The look is set again in either case, since
    // the press itself may have changed it.
    if (GameUtil::updateTodo(m_todoData, !m_isTodo))
        m_isTodo = !m_isTodo;
    showTodo(item, m_isTodo);
    if (!m_isTodo)
        return;
    const Size& size = item->getContentSize();
    // The animation starts half a button's height above the button, in the coordinates of the game
    // scene.
    const Point place = GameScene::sharedInstance()->convertToNodeSpace(
        item->convertToWorldSpace({size.width * 0.5f, size.height * 1.5f}));
    GameUtil::playTodoAddAnimation(static_cast<int>(place.x), static_cast<int>(place.y));
}

// How it comes and goes

CMaterialTapTipsLayer* CMaterialTapTipsLayer::replaceCurrent(CMaterialTapTipsLayer* fresh, float closeTime)
{
    // The new bubble is registered before the old one goes, so the old one's destructor leaves the
    // entry alone. The reference keeps the old one alive during its removal, which happens at
    // once, without the closing animation.
    if (const engine::Ref<CMaterialTapTipsLayer> old = std::exchange(m_pInstance, fresh))
        old->removeFromParent();
    // Must come before init(), which starts the timer with it. init() runs here and not in the
    // constructor so that the overrides of subclasses take part. If it fails the result is null,
    // and the old bubble is gone all the same.
    fresh->m_closeTime = closeTime;
    return engine::autoreleased(fresh, fresh->init());
}

void CMaterialTapTipsLayer::setCloseTime(float seconds)
{
    m_closeTime = seconds;
    // Otherwise the earlier timer could still close the bubble at its old time. The new time
    // counts from this call.
    unschedule({this, &CMaterialTapTipsLayer::removeTapTipsLayer});
    scheduleOnce({this, &CMaterialTapTipsLayer::removeTapTipsLayer}, seconds);
}

void CMaterialTapTipsLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, false);
    appearWithAnimation();
}

void CMaterialTapTipsLayer::onExit()
{
    // Comes before the base class takes the layer off, and also when another bubble replaces this
    // one, not just after the closing animation.
    m_exitHandler.call({this});
    getApp()->getEventCenter()->sigTapTipsDisappeared();
    stopTouches(this);
    Layer::onExit();
}

void CMaterialTapTipsLayer::appearWithAnimation()
{
    // This wipes out the scale that flipY() set, so the target takes the direction from
    // m_isFlipped. A bubble should therefore be fitted to the window before it is added.
    setScale(0);
    runAction(engine::Ease::create(engine::ScaleTo::create(animationSeconds, 1, m_isFlipped ? -1.0f : 1.0f),
                                   engine::Curve::BackOut));
}

bool CMaterialTapTipsLayer::isTouchInEmptyArea(engine::Touch* touch)
{
    return engine::Rect({}, getContentSize()).contains(convertTouchToNodeSpace(touch));
}

bool CMaterialTapTipsLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Claims only touches that begin outside. One that begins inside does not close the bubble,
    // nor does one that begins outside and ends inside.
    return !isTouchInEmptyArea(touch);
}

void CMaterialTapTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CMaterialTapTipsLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!isTouchInEmptyArea(touch))
        removeTapTipsLayer();
}

void CMaterialTapTipsLayer::removeTapTipsLayer(float)
{
    // The timer, a touch and other callers can all ask for the removal; while the closing
    // animation runs, further requests have no effect.
    if (actionByTag(closingTag))
        return;
    unscheduleAll();
    // Growing and fading run together, and the removal follows when both are done. The sign of the
    // y scale keeps a flipped bubble from turning over on its way out.
    engine::Action* const closing = engine::Sequence::create(
        {engine::Parallel::create({engine::ScaleTo::create(animationSeconds, 1.2f, m_isFlipped ? -1.2f : 1.2f),
                                   engine::FadeTo::create(animationSeconds, 128)}),
         engine::CallFunction::create({this, &CMaterialTapTipsLayer::doRemoveInstance})});
    closing->setTag(closingTag);
    runAction(closing);
}

void CMaterialTapTipsLayer::doRemoveInstance()
{
    removeFromParent();
}
