/*
 * Builds a counter from panel, icon, plus button and number, and lets the number run to a new
 * amount over several frames. infoChanged() sets the target and the step, refresh() takes one step
 * at each drawing, and updateNum() writes the result. A counter of a group also waits until it is
 * notified and visible, and reports its end through sigInfoBarRefreshed, on which CInfoBarGroup
 * relies to go on to the next one. Touches reach the handler through selected(), unselected() and
 * activate(), but only while the counter is on stage and touch is enabled.
 */
#include "Game/HUD/InfoBar/CInfoBar.h"

#include "Engine/Input/Touches.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/ShakeAction.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/InfoBar/CBuddyExpsBar.h"
#include "Game/HUD/InfoBar/CCharmBar.h"
#include "Game/HUD/InfoBar/CCleanDecoBar.h"
#include "Game/HUD/InfoBar/CCleanTicketBar.h"
#include "Game/HUD/InfoBar/CDpBar.h"
#include "Game/HUD/InfoBar/CExpsBar.h"
#include "Game/HUD/InfoBar/CLandscapeBar.h"
#include "Game/HUD/InfoBar/CPowerBar.h"
#include "Game/HUD/InfoBar/CResortPointBar.h"
#include "Game/HUD/InfoBar/NeighbourHelpBars.h"
#include "Game/HUD/InfoBar/ResourceBars.h"
#include "Game/HUD/InfoBar/TokenBars.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Size;
using engine::Sprite;

namespace
{
// Drawing order: the number lies over the panel, and the icon and the plus button lie over both.
enum Level
{
    LevelPanel,
    LevelLabel,
    LevelIcon
};

constexpr int panelTag = 20160928;
// The header starts m_notifyCountdown with the same number, so the two should change together.
constexpr int framesBeforeCounting = 10;
/// A change takes about so many frames.
constexpr int framesToCount = 10;
constexpr engine::Color3B pressedColor{100, 100, 100};
constexpr engine::Color3B plainColor{255, 255, 255};

// A new property type needs a case here. Without one create() returns null, and
// CInfoBarGroup::addInfoType() leaves the type out.
CInfoBar* make(USER_PROPERTY_TYPE type)
{
    switch (type)
    {
    case kPropertyCoins:
        return new CCoinsBar;
    case kPropertyRc:
        return new CRcBar;
    case kPropertyNorFerti:
        return new CNorFertiBar;
    case kPropertySupFerti:
        return new CSupFertiBar;
    case kPropertyNorKett:
        return new CNorKettBar;
    case kPropertySupKett:
        return new CSupKettBar;
    case kPropertyGreenToken:
        return new CGreenTokenBar;
    case kPropertyYellowToken:
        return new CYellowTokenBar;
    case kPropertyBlueToken:
        return new CBlueTokenBar;
    case kPropertyPurpleToken:
        return new CPurpleTokenBar;
    case kPropertyRedToken:
        return new CRedTokenBar;
    case kPropertyFestivalToken:
        return new CFestivalTokenBar;
    case kPropertyOp:
        return new COpBar;
    case kPropertyPower:
        return new CPowerBar;
    case kPropertyGas:
        return new CGasBar;
    case kPropertyNorSaw:
        return new CNorSawBar;
    case kPropertySupSaw:
        return new CSupSawBar;
    case kPropertyCleanDeco:
        return new CCleanDecoBar;
    case kPropertyKitchenVisit:
        return new CKitchenVisitBar;
    case kPropertyFriendTree:
        return new CFriendTreeVisitBar;
    case kPropertyExperience:
        return new CExpsBar;
    case kPropertyFishingChance:
        return new CFishingChanceBar;
    case kPropertyCharmPoint:
        return new CCharmBar;
    case kPropertyDpPoint:
        return new CDpBar;
    case kPropertyLuckyWheelToken:
        return new CLuckyWheelTokenBar;
    case kPropertyFluid:
        return new CFluidBar;
    case kPropertyBuddyExp:
        return new CBuddyExpsBar;
    case kPropertyBuddyFertilize:
        return new CBuddyFertilizeBar;
    case kPropertyBuddyCleanDeco:
        return new CBuddyCleanDecoBar;
    case kPropertyBuddyFluid:
        return new CBuddyFluidBar;
    case kPropertyEssence:
        return new CEssenceBar;
    case kPropertyCruisersToken:
        return new CCruisersTicketBar;
    case kPropertyTradeCurrency:
        return new CTradeCurrencyBar;
    case kPropertyLandscape:
        return new CLandscapeBar;
    case kPropertyFishCoin:
        return new CFishCoinBar;
    case kPropertyCleanTicket:
        return new CCleanTicketBar;
    case kPropertyResortPoint:
        return new CResortPointBar;
    default:
        return nullptr;
    }
}
}

CInfoBar* CInfoBar::create(USER_PROPERTY_TYPE type, engine::MenuHandler handler, float scale)
{
    CInfoBar* const bar = make(type);
    return bar ? engine::autoreleased(bar, bar->init(handler, scale)) : nullptr;
}

CInfoBar* CInfoBar::create(USER_PROPERTY_TYPE type, float scale)
{
    return create(type, {}, scale);
}

// The width of 60 stays in force when addLabel() finds too few parts to measure the room between
// them.
CInfoBar::CInfoBar(USER_PROPERTY_TYPE property) : type(property), maxLabelWidth(adjusted(60)) {}

CInfoBar::~CInfoBar() = default;

// The order matters: the plus button is placed at the panel's end, and the label is measured
// against the icon, the button and the panel. initVal() comes last, when all parts exist.
bool CInfoBar::init(engine::MenuHandler handler, float scale)
{
    if (!Node::init())
        return false;
    setAnchorPoint({0.5f, 0.5f});
    m_handler = handler;
    // A counter without a handler takes no touches until setTouchEnabled() turns them on.
    m_isTouchEnabled = static_cast<bool>(handler);
    addPanel(scale);
    addIcon();
    addPlusBtn();
    addLabel();
    initVal();
    return true;
}

// Its parts, around the panel's left end

void CInfoBar::addPanel(float scale)
{
    panel = makeSprite("panelui_woodheng_1.png");
    // Only the panel is stretched, so its width has to be multiplied by this scale wherever its
    // right end is needed.
    panel->setScaleX(scale);
    panel->setAnchorPoint({0, 0.5f});
    addChild(panel, LevelPanel, panelTag);
}

void CInfoBar::showIcon(const char* frame, float scale)
{
    icon = makeSprite(frame);
    icon->setScale(scale);
    addChild(icon, LevelIcon);
}

void CInfoBar::addPlusBtn()
{
    // Without the button addBtn stays null, and addLabel() measures up to the panel's end instead.
    if (!GlobalData::instance()->isMyFarm() || hud::isFishing())
        return;
    addBtn = makeSprite("panelui_jia.png");
    const float end = panel ? panel->getContentSize().width * panel->getScaleX() : 0;
    // The button sits slightly inside the panel's end: a panel 200 wide at scale 0.8 ends at 160,
    // and a button 40 wide is placed at 156.
    addBtn->setPosition(panel ? end - 0.1f * addBtn->getContentSize().width : adjusted(60), 0);
    addChild(addBtn, LevelIcon);
}

void CInfoBar::addLabel()
{
    label = addNumber("", 11);
    label->setAnchorPoint({0, 0.5f});
    // An icon 60 wide at scale 1 puts the start of the number at 33.
    const float x = icon ? icon->getContentSize().width * 0.55f * icon->getScaleX() : adjusted(10);
    label->setPosition(x, 0);

    // The room for the number ends at the button's left edge: a button 40 wide at 156 and a number
    // that starts at 33 leave 103. Without a button nine tenths of the panel count: 160 * 0.9 - 33
    // = 111.
    if (addBtn && icon)
        maxLabelWidth = addBtn->getPosition().x - addBtn->getContentSize().width / 2 - x;
    else if (!addBtn && icon && panel)
        maxLabelWidth = panel->getContentSize().width * panel->getScaleX() * 0.9f - x;
}

engine::Label* CInfoBar::addNumber(const std::string& text, float fontSize)
{
    // Only the font file and the colour come from this entry; the size is the caller's.
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const number =
        engine::Label::create(text, font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(fontSize));
    number->setColor(font.color);
    addChild(number, LevelLabel);
    return number;
}

engine::Label* CInfoBar::addLevel(int level)
{
    if (!icon)
        return nullptr;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const number =
        engine::Label::create(std::to_string(level), font.fontFile, static_cast<float>(font.size));
    const Size size = icon->getContentSize();
    // The number is a child of the icon, so it is placed in the icon's own space and follows its
    // scale and its shaking.
    number->setPosition(size.width / 2, size.height / 2);
    icon->addChild(number);
    return number;
}

Sprite* CInfoBar::addFill(const char* frame)
{
    if (!panel)
        return nullptr;
    Sprite* const fill = makeSprite(frame);
    const Size room = panel->getContentSize();
    fill->setAnchorPoint({0, 0.5f});
    // The fill is centred by its full width but anchored at its left edge, so it grows to the
    // right from there. In a panel 200 wide a fill of 190 starts at 5. As a child of the panel it
    // is stretched along with it.
    fill->setPosition((room.width - fill->getContentSize().width) / 2, room.height / 2);
    fill->setScaleX(0);
    panel->addChild(fill);
    return fill;
}

const Size& CInfoBar::getContentSize() const
{
    return panel ? panel->getContentSize() : Node::getContentSize();
}

engine::Rect CInfoBar::getBoundingRect() const
{
    if (!panel)
        return {};
    const Size size = panel->getContentSize();
    const float height = size.height * panel->getScaleY();
    // The panel is anchored at the middle of its left edge. A size of 100 by 40 at x scale 0.8
    // gives x 0, y -20, width 80 and height 40.
    return {0, -height / 2, size.width * panel->getScaleX(), height};
}

void CInfoBar::showAddBtn()
{
    if (addBtn)
        addBtn->setVisible(true);
}

void CInfoBar::hideAddBtn()
{
    if (addBtn)
        addBtn->setVisible(false);
}

void CInfoBar::shakeIcon()
{
    constexpr float seconds = 0.28f;
    constexpr int shakeTag = 1;
    if (!icon)
        return;
    icon->stopActionsByTag(shakeTag); // a second shake would take the icon's shaken place for its own
    icon->runAction(ShakeAction::actionWithDuration(seconds, adjusted(5), adjusted(5)))->setTag(shakeTag);
}

void CInfoBar::setPanelColor(const engine::Color3B& color)
{
    if (panel)
        panel->setColor(color);
}

void CInfoBar::setPanelOpacity(uint8_t opacity)
{
    if (panel)
        panel->setOpacity(opacity);
}

// Counting

void CInfoBar::infoChanged(int amount)
{
    // A repeated amount leaves a running count and its step alone.
    if (amount == targetVal)
        return;
    targetVal = amount;
    const int way = targetVal - showVal;
    // From 100 to 125 the step is 2, so twelve frames lead to 124 and the thirteenth is cut off at
    // 125. A way of -4 would give a step of 0 and never end, hence the least step of 1 or -1
    // below.
    m_step = way / framesToCount;
    if (!m_step && way)
        m_step = way > 0 ? 1 : -1;
}

void CInfoBar::refresh()
{
    // For a counter of a group the count stands still while it is hidden or not notified, so the
    // player doesn't miss it.
    if (m_needNotifyUpdate)
    {
        if (!m_isNotified || !isVisible())
            return;
        // From 10 the first nine frames end here and the tenth goes on. The countdown then stays
        // at 0 or below and lets further frames through until it is set back at the end.
        if (--m_notifyCountdown > 0)
            return;
    }
    if (m_isWaiting)
        return;
    // A notified counter reports its end even if the amount was the same from the start. One that
    // is not notified just rests here.
    if (showVal == targetVal)
    {
        if (!m_isNotified)
            return;
        // Flag and countdown are set back before the signal, so that a listener can notify the
        // counter again at once.
        m_isNotified = false;
        m_notifyCountdown = framesBeforeCounting;
        getApp()->getEventCenter()->sigInfoBarRefreshed(this, type);
        return;
    }
    showVal += m_step;
    // The last step may be longer than the way that is left, so it is cut off at the target, in
    // the direction of the step.
    showVal = m_step > 0 ? std::min(showVal, targetVal) : std::max(showVal, targetVal);
    updateNum();
}

void CInfoBar::waittingAnimation(bool waiting, int property)
{
    // The signal reaches the counters of other properties too, so the type decides whose flag
    // changes.
    if (property == type)
        m_isWaiting = waiting;
}

void CInfoBar::updateNum()
{
    std::string number;
    // Subclasses can show something other than the running amount here, as CExpsBar does with the
    // experience inside the level.
    getApp()->getLocalizationManager()->formatNumber(getCurrentShowVal(), number);
    showText(number);
}

void CInfoBar::showText(const std::string& text)
{
    if (!label)
        return;
    label->setString(text);
    // The width is known only once the label has its text. A number that fits keeps the font size
    // it has.
    if (label->getContentSize().width <= maxLabelWidth)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    label->setFontSize(static_cast<float>(
        getApp()->getUIContext()->autofitString(text.c_str(), maxLabelWidth, font.fontFile, font.size)));
}

// On stage

void CInfoBar::onEnter()
{
    Node::onEnter();
    // Off stage setTouchEnabled() only stores its flag; here the flag takes effect.
    if (m_isTouchEnabled)
        startTouches(this, true);
    getApp()->getEventCenter()->sigInfoAnimationOver.connect(this, &CInfoBar::waittingAnimation);
}

void CInfoBar::onExit()
{
    getApp()->getEventCenter()->sigInfoAnimationOver.disconnect(this);
    stopTouches(this);
    Node::onExit();
}

// Touches

void CInfoBar::setTouchEnabled(bool enabled)
{
    // std::exchange() stores the new value and returns the old one. Nothing more happens if they
    // are equal or the counter is off stage, so touches aren't started twice.
    if (std::exchange(m_isTouchEnabled, enabled) == enabled || !isRunning())
        return;
    if (enabled)
        startTouches(this, true);
    else
        stopTouches(this);
}

void CInfoBar::setUsable(bool usable)
{
    // The mask is separate from setVisible(), which hideAddBtn() and showAddBtn() use, so neither
    // undoes the other.
    if (addBtn)
        addBtn->setVisibilityMask(!usable);
    setTouchEnabled(usable);
}

void CInfoBar::activate()
{
    if (m_handler)
        m_handler(this);
}

bool CInfoBar::isPanelClicked(engine::Touch* touch)
{
    return containsTouchLocation(touch, panel) || containsTouchLocation(touch, addBtn);
}

void CInfoBar::selected()
{
    m_isSelected = true;
    tint(pressedColor);
}

void CInfoBar::unselected()
{
    m_isSelected = false;
    // This also replaces a colour that setPanelColor() gave the panel.
    tint(plainColor);
}

void CInfoBar::tint(const engine::Color3B& color)
{
    for (Sprite* const part : {panel.get(), addBtn.get()})
        if (part)
            part->setColor(color);
}

// The touch is taken only by a visible counter while a farm map is on screen, outside guide mode,
// ploughing and map editing. Otherwise false leaves it to others.
bool CInfoBar::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    const GameMap* const map = mapOnScreen();
    if (!isVisible() || !map || CGuideService::sharedInstance()->isInGuideMode() ||
        map->getState() == GameMapState_plow || map->getState() == GameMapState_mapEdit || !isPanelClicked(touch))
        return false;
    selected();
    return true;
}

void CInfoBar::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // A finger that slides off gives up the tap for good: coming back doesn't select the counter
    // again, and ccTouchEnded() then does nothing.
    if (m_isSelected && !isPanelClicked(touch))
        unselected();
}

void CInfoBar::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!m_isSelected)
        return;
    // The plain look is restored first, so the handler finds the counter no longer selected.
    unselected();
    if (isPanelClicked(touch))
        activate();
}

void CInfoBar::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    unselected();
}

// Scripts get the create() without a handler; the overload has to be named because there are two.
static const auto binding = engine::ScriptClass<CInfoBar, engine::Node>("Game", "CInfoBar")
                                .function("create", engine::overload<USER_PROPERTY_TYPE, float>(&CInfoBar::create))
                                .method("setTouchEnabled", &CInfoBar::setTouchEnabled)
                                .method("setNeedNotifyUpdate", &CInfoBar::setNeedNotifyUpdate)
                                .method("waittingAnimation", &CInfoBar::waittingAnimation)
                                .method("getType", &CInfoBar::getType)
                                .method("getLabel", &CInfoBar::getLabel)
                                .method("showAddBtn", &CInfoBar::showAddBtn)
                                .method("hideAddBtn", &CInfoBar::hideAddBtn)
                                .method("infoChanged", &CInfoBar::infoChanged)
                                .method("getIcon", &CInfoBar::getIcon)
                                .method("shakeIcon", &CInfoBar::shakeIcon)
                                .method("getBoundingRect", &CInfoBar::getBoundingRect)
                                .method("activate", &CInfoBar::activate);
