/*
 * Shows an hourglass badge at an object whose time is limited, and one panel with the time left
 * that slides in beside the barn's button. Each badge checks its object twice a second, while the
 * panel, its label and the flag m_bTimePanelShow are static and shared by all badges. A badge
 * claims the panel when its object was the last one tapped, and gives it back when another is
 * tapped or the time is up. The panel is free again only after it has slid out, so two badges
 * never drive it together.
 */
#include "Game/Objects/Popups/AreaBaseLimitedDurationUI.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr engine::Color3B lastHour{251, 30, 25};
constexpr engine::Color3B relaxed{6, 85, 0};
constexpr const char* hourglassFrame = "store_hourglass.png";
constexpr float slideSeconds = 0.5f;

/// Beside the barn's button, or below the screen.
Point panelPlace(HUDLayer* hud, float below)
{
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    const Point button = hud->getBarnPosition(false) + Point(screen->adjustedScale(200), 0);
    return hud->convertToNodeSpace(button) - Point(0, screen->adjustedScale(below));
}
constexpr float shown = 3;
constexpr float hidden = 60;

/// The two largest units that are left. Hours after days have two digits.
std::string timeText(int seconds)
{
    constexpr int hour = 3600;
    constexpr int day = 24 * hour;
    if (seconds < day)
        return getTimeLeftText(seconds);
    // 90000 seconds are 1 day and 3600 seconds, so hours is 1 and gets a leading zero. What is
    // left of an hour is cut off, not rounded.
    const int hours = seconds % day / hour;
    return std::to_string(seconds / day) + Zentik::localized("limited_item_count_day") + (hours < 10 ? ":0" : ":") +
           std::to_string(hours) + Zentik::localized("limited_item_count_hour");
}
}

AreaBaseLimitedDurationUI::AreaBaseLimitedDurationUI(AreaBase* object) : m_pAreaBase(object) {}

AreaBaseLimitedDurationUI::~AreaBaseLimitedDurationUI()
{
    // Only the badge that holds the claim may reset the shared state. Any other badge would take
    // the panel away from its holder.
    if (m_bShowsTimePanel)
        resetAreaBaseLimitedUI();
}

void AreaBaseLimitedDurationUI::createView()
{
    Sprite* const badge = makeSprite("panelui_image_collect1.png");
    Sprite* const hourglass = makeSprite(hourglassFrame);
    const Size size = badge->getContentSize();
    hourglass->setScale(0.7f);
    hourglass->setPosition(size.width * 0.5f, size.height * 0.6f);
    badge->addChild(hourglass);
    badge->setPosition(0, hourglass->getContentSize().height / 2);
    addChild(badge);
    m_pFrame = badge;
    setContentSize(size);
    schedule({this, &AreaBaseLimitedDurationUI::updateStatusUI}, 0.5f);
}

void AreaBaseLimitedDurationUI::setVisible(bool visible)
{
    // The panel hangs on the HUD and not on this layer, so it has to be switched separately.
    Layer::setVisible(visible);
    if (m_pTimePanel)
        m_pTimePanel->setVisible(visible);
}

// Twice a second

void AreaBaseLimitedDurationUI::updateStatusUI(float)
{
    // The calls below may release both the badge and its object while this method still runs.
    const engine::Ref<AreaBaseLimitedDurationUI> keep(this);
    const engine::Ref<AreaBase> object(m_pAreaBase.get());
    if (!object)
        return;
    if (object->remainingProcessingTimeForLimitedDuration() <= 0)
    {
        // The timer stops first, so the end is reported once. The panel is given back while the
        // badge still exists.
        unschedule({this, &AreaBaseLimitedDurationUI::updateStatusUI});
        hideTimePanel(this);
        object->removeStatusUI();
        return object->limitedDurationItemTimeUp();
    }
    m_pFrame->setVisible(!object->collectItemIconShowed());
    if (!object->isLastTaped())
        return hideTimePanel(this);
    const GameMap* const map = mapOf(object);
    // m_bTimePanelShow stays set while the panel slides out for another badge. This one then waits
    // and tries again at its next tick.
    if (!m_bShowsTimePanel && !m_bTimePanelShow && map && map->getState() == GameMapState_normal)
    {
        showTimePanel();
        // Without a HUD no panel is made and the shared flag stays false, so the badge doesn't
        // claim what isn't there.
        m_bShowsTimePanel = m_bTimePanelShow;
    }
    updateTime();
}

void AreaBaseLimitedDurationUI::updateTime()
{
    if (!popupMenuTimeLabel || !m_bShowsTimePanel)
        return;
    constexpr int hour = 3600;
    // The object is read without a test here: updateStatusUI() has checked it and holds it during
    // the call.
    const int left = m_pAreaBase->remainingProcessingTimeForLimitedDuration();
    popupMenuTimeLabel->setColor(left < hour ? lastHour : relaxed);
    popupMenuTimeLabel->setString(timeText(left));
}

// The panel that all badges share

void AreaBaseLimitedDurationUI::createTimePanel()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    Sprite* const panel = makeSprite("panelui_collect_l.png");
    const Size size = panel->getContentSize();
    Sprite* const hourglass = makeSprite(hourglassFrame);
    hourglass->setPosition(size.width * 0.1f, size.height * 0.6f);
    panel->addChild(hourglass);

    Zentik::CUIContext* const texts = getApp()->getUIContext();
    const CFontManager::fontConfig titleFont = CFontManager::shareFontManager()->getDialogTitleFont();
    const char* const title = Zentik::localized("limited_item_count_boardtitle");
    const int titleSize = texts->autofitString(title, size.width * 0.7f, titleFont.fontFile, titleFont.size);
    engine::Label* const heading = engine::Label::create(title, titleFont.fontFile, static_cast<float>(titleSize));
    heading->setColor({95, 47, 5});
    heading->setPosition(size.width * 0.55f, size.height * 0.75f);
    panel->addChild(heading);

    const CFontManager::fontConfig timeFont = CFontManager::shareFontManager()->getTabTitleFont(13);
    // Fitted once to a long sample, so the letters keep their size while the time runs down.
    const int timeSize = texts->autofitString("00:00:00:00", size.width * 0.6f, timeFont.fontFile, timeFont.size);
    engine::Label* const time = engine::Label::create("", timeFont.fontFile, static_cast<float>(timeSize));
    time->setColor(relaxed);
    time->setPosition(size.width * 0.5f, size.height * 0.4f);
    panel->addChild(time, 1);
    popupMenuTimeLabel = time;

    // It starts at the hidden place, from where showTimePanel() slides it in.
    panel->setPosition(panelPlace(hud, hidden));
    hud->addChild(panel);
    m_pTimePanel = panel;
}

void AreaBaseLimitedDurationUI::showTimePanel()
{
    if (!m_pTimePanel)
        createTimePanel();
    if (!m_pTimePanel)
        return;
    // A slide that is still running would pull against the new one.
    m_pTimePanel->stopAllActions();
    m_pTimePanel->runAction(engine::MoveTo::create(slideSeconds, panelPlace(hudOnScreen(), shown)));
    m_bTimePanelShow = true;
}

void AreaBaseLimitedDurationUI::hideTimePanel(AreaBaseLimitedDurationUI* badge)
{
    HUDLayer* const hud = hudOnScreen();
    // Testing and dropping the claim in one step means that a second call starts no second slide,
    // and that a badge without the claim can't hide the panel of another.
    if (!badge || !std::exchange(badge->m_bShowsTimePanel, false) || !m_pTimePanel || !hud)
        return;
    m_pTimePanel->runAction(engine::Sequence::create(
        {engine::MoveTo::create(slideSeconds, panelPlace(hud, hidden)),
         engine::CallFunction::create(engine::Callback<>{badge, &AreaBaseLimitedDurationUI::panelHided})}));
}

void AreaBaseLimitedDurationUI::panelHided()
{
    // From now on another badge may call the panel.
    m_bTimePanelShow = false;
}

void AreaBaseLimitedDurationUI::resetAreaBaseLimitedUI()
{
    m_pTimePanel = nullptr;
    popupMenuTimeLabel = nullptr;
    m_bTimePanelShow = false;
}
