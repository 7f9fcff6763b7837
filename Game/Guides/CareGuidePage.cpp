/*
 * Builds one page of a plant care guide from a lesson record and a page number, and animates a
 * hand that shows what to do. Pages 2 and 3 run a chain in which each step passes the next as a
 * callback: press, wave, move, press, wave, effect, result, and then begin again. The last page
 * repeats a single tap, and the first stands still. The states before and after use are both built
 * in advance, and showResult switches between them.
 */
#include "Game/Guides/CareGuidePage.h"

#include "Engine/Action/Flow.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Guides/GuidePage.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr const char* countBefore = "25";
constexpr const char* countAfter = "24";

// Tags for the nodes added here in pairs. They stay clear of the small tags, 1 to 5, by which at()
// finds the layout's own nodes.
enum Tag : int
{
    CountBefore = 100,
    CountAfter,
    PlantBefore = 1000,
    PlantAfter,
    TimerBefore,
    TimerAfter
};

/// On this screen.
Point adjusted(const Point& design)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    return {graphics->adjustedX(design.x), graphics->adjustedY(design.y)};
}

// A missing parent or child is passed over, so showResult also works for a layout without a timer.
void show(Node* parent, int tag, bool isVisible)
{
    if (Node* const node = parent ? parent->childByTag(tag) : nullptr)
        node->setVisible(isVisible);
}
}

// Building

bool CareGuidePage::init()
{
    constexpr engine::Color3B black{0, 0, 0};
    constexpr Point middle(0.5f, 0.5f);
    if (!Layer::init())
        return false;
    m_layout = GuidePage::load(this, (m_lesson.layouts + std::to_string(m_page) + ".ccb").c_str());
    if (!m_layout)
        return false;
    // The first two pages share their text.
    const std::string description = m_lesson.descriptions + std::to_string(m_page == Counts ? 1 : m_page - 1);
    // Pages 1, 2, 3 and 4 therefore take texts 1, 1, 2 and 3.
    m_description = GuidePage::addDescription(this, m_layout, description.c_str(), 0.515f, 0.7f);
    if (m_page == Counts)
    {
        for (const int box : {1, 2})
            addCount(at(box), countBefore);
        GuidePage::addText(at(3), Zentik::localized("guide_fertilizer_tip1"), black, middle);
        GuidePage::addText(at(4), Zentik::localized("guide_fertilizer_tip2"), black, middle);
    }
    else if (m_page == Done)
    {
        // Only the wave and the hand are kept here. There is no tool or plant on this page, so the
        // steps that use them must not run on it.
        m_wave = at(2);
        m_hand = at(3);
        addCount(findNode(m_layout, {1, 1}), countBefore);
        GuidePage::addText(at(1), Zentik::localized("menu_state_done"), black, {0.71f, 0.22f});
    }
    else
        addDemonstration();
    return true;
}

// Needs m_layout, so it can be used only after init has loaded it.
Node* CareGuidePage::at(int tag) const
{
    return m_layout->childByTag(tag);
}

// A count that changes gets its own tag for showResult to find. The default 0 is for counts that
// stay as they are.
void CareGuidePage::addCount(Node* box, const char* count, int tag)
{
    GuidePage::addText(box, count, m_lesson.countColor, {m_lesson.countX, 0.2f}, tag);
}

// Finds the four nodes the demonstration moves or changes; their tags depend on the page. On the
// page that starts with the tool it is node 1 itself, while on the other it lies inside node 1,
// the popup that opens at the first tap.
void CareGuidePage::addDemonstration()
{
    const bool isToolFirst = m_page == ToolFirst;
    m_tool = isToolFirst ? at(1) : findNode(m_layout, {1, 1});
    m_plant = at(isToolFirst ? 4 : 2);
    m_hand = at(isToolFirst ? 2 : 3);
    m_wave = at(isToolFirst ? 3 : 4);
    if (!m_tool || !m_plant || !m_hand || !m_wave)
        return;
    // The hand and wave move during a round, so begin needs these places to put them back.
    m_waveStart = m_wave->getPosition();
    m_handStart = m_hand->getPosition();

    // Both plants stand on the same spot, and both counts share one box, "25" before use and "24"
    // after. One of each pair has to be hidden, which the showResult call below does.
    for (const bool isUsed : {false, true})
    {
        Node* const plant = m_lesson.makePlant(isUsed);
        plant->setScale(GuidePage::pictureScale());
        plant->setPosition(m_plant->getPosition());
        m_layout->addChild(plant, 0, isUsed ? PlantAfter : PlantBefore);
        addCount(m_tool, isUsed ? countAfter : countBefore, isUsed ? CountAfter : CountBefore);
        if (Node* const timer = at(5))
            timer->addChild(getApp()->getTextureManager()->spriteWithFrameNameSafe(isUsed ? "progress_bar.png"
                                                                                          : m_lesson.timerPicture),
                            0, isUsed ? TimerAfter : TimerBefore);
    }
    // The popup's second count has no tag of its own and doesn't change with the result.
    if (!isToolFirst)
        addCount(findNode(m_layout, {1, 2}), countBefore);
    showResult(false);
}

void CareGuidePage::setDescription(const char* text)
{
    if (!text)
        return engine::reportAssertion("Game/Guides/CareGuidePage", __func__, __LINE__);
    if (m_description)
        m_description->setString(text);
}

void CareGuidePage::showResult(bool isUsed)
{
    show(m_tool, CountBefore, !isUsed);
    show(m_tool, CountAfter, isUsed);
    show(m_layout, PlantBefore, !isUsed);
    show(m_layout, PlantAfter, isUsed);
    show(at(5), TimerBefore, !isUsed);
    show(at(5), TimerAfter, isUsed);
}

// Needs m_tool, which is set only for the two demonstration pages.
void CareGuidePage::tilt(bool isTilted)
{
    constexpr float angle = 30;
    m_tool->setRotation(isTilted ? angle : 0);
}

// The demonstration

void CareGuidePage::onEnter()
{
    Layer::onEnter();
    // The first page ends here, as init gives it neither a hand nor a wave.
    if (!m_hand || !m_wave)
        return;
    m_hand->runAction(engine::CallFunction::create(m_page == Done
                                                       ? engine::Callback<>(this, &CareGuidePage::beginLastPage)
                                                       : engine::Callback<>(this, &CareGuidePage::begin)));
}

// Starts each round, so it undoes what the last one changed: the result, the wave and the hand's
// place.
void CareGuidePage::begin()
{
    showResult(false);
    m_wave->setVisible(false);
    m_wave->setPosition(m_waveStart);
    m_hand->setPosition(m_handStart);
    // Here node 1 is the popup. On the other demonstration page it is the tool, which must stay
    // visible.
    if (m_page == PlantFirst)
        show(m_layout, 1, false); // the tools come with the tap
    GuidePage::press(m_hand, {this, &CareGuidePage::onFirstTap});
}

// The tool tilts when it is the thing tapped: at the first tap on the page ToolFirst, at the
// second on PlantFirst.
void CareGuidePage::onFirstTap()
{
    if (m_page == ToolFirst)
        tilt(true);
    GuidePage::showClickWave(m_wave, {this, &CareGuidePage::onFirstWaveEnd});
}

void CareGuidePage::onFirstWaveEnd()
{
    Point hand;
    m_wave->setVisible(false);
    if (m_page == ToolFirst)
    {
        tilt(false);
        m_wave->setPosition(m_plant->getPosition());
        // Subtracting -15 moves the hand right and subtracting 20 moves it down. Without screen
        // scaling, a plant at (200, 300) puts the hand at (215, 280).
        hand = m_plant->getPosition() - adjusted({-15, 20});
    }
    else
    {
        // Opens what begin has hidden. The next tap falls inside it, so wave and hand are placed
        // from the popup's position and not from the plant's.
        Node* const popup = at(1);
        popup->setVisible(true);
        m_wave->setPosition(popup->getPosition() - adjusted(m_lesson.popupTap));
        hand = popup->getPosition() - adjusted({0, 30});
    }
    GuidePage::moveHand(m_hand, hand, {this, &CareGuidePage::pressAgain});
}

void CareGuidePage::pressAgain()
{
    GuidePage::press(m_hand, {this, &CareGuidePage::onSecondTap});
}

void CareGuidePage::onSecondTap()
{
    if (m_page == PlantFirst)
        tilt(true);
    GuidePage::showClickWave(m_wave, {this, &CareGuidePage::onSecondWaveEnd});
}

// The effect starts at the plant on both pages, whichever was tapped last. The result waits for
// effectSeconds, so the plant doesn't change while the effect is still playing.
void CareGuidePage::onSecondWaveEnd()
{
    tilt(false);
    m_wave->setVisible(false);
    m_lesson.playEffect(m_layout, m_plant->getPosition());
    scheduleOnce({this, &CareGuidePage::onEffectEnd}, m_lesson.effectSeconds);
}

// Leaves the result in view for 2.5 seconds and then starts over. With an effect of 1.6 seconds, a
// new round begins about 4.1 seconds after the effect started.
void CareGuidePage::onEffectEnd(float)
{
    constexpr float secondsToLook = 2.5f;
    showResult(true);
    m_wave->setPosition(m_waveStart);
    runAction(engine::Sequence::create(
        {engine::Delay::create(secondsToLook), engine::CallFunction::create({this, &CareGuidePage::begin})}));
}

// The last page: one tap takes what is ready

void CareGuidePage::beginLastPage()
{
    constexpr float pause = 1.5f;
    runAction(engine::Sequence::create(
        {engine::Delay::create(pause), engine::CallFunction::create({this, &CareGuidePage::pressForLast})}));
}

void CareGuidePage::pressForLast()
{
    GuidePage::press(m_hand, {this, &CareGuidePage::onLastTap});
}

void CareGuidePage::onLastTap()
{
    GuidePage::showClickWave(m_wave, {this, &CareGuidePage::onLastWaveEnd});
}

void CareGuidePage::onLastWaveEnd()
{
    m_wave->setVisible(false);
    // Ends what is still running on the hand before the next round. The pause in beginLastPage
    // runs on the page itself, so stopping the hand's actions doesn't touch it.
    m_hand->stopAllActions();
    beginLastPage();
}
