/*
 * Shows in two animated pages how a pond is built. A hand taps its way through screens 1 to 4 on
 * the first page and goes from screen 4 to 5 on the second. The animation is a chain of callbacks:
 * beginTap pauses, press moves the hand down, onTap shows the click wave, and onTapEnd changes the
 * screen and may send the hand on to beginTap again. Both pages are the same class, told apart by
 * m_curStep.
 */
#include "Game/Guides/CBuildPondGuideLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Platform/Log.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Guides/GuidePage.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Point;
using GuidePage::adjustedWay;

namespace
{
enum Part : int
{
    LastScreen = 5, ///< 1 to 4 are the screens before it
    Wave = 6,
    Hand = 7
};
}

void showBuildPondGuideNavigationLayer(engine::Layer* parent)
{
    CBuildPondGuideLayerStep* const first = CBuildPondGuideLayerStep::create();
    CBuildPondGuideLayerStep* const second = CBuildPondGuideLayerStep::create();
    if (!first || !second)
        return;
    // The numbers have to be set before the pages are shown, because onEnter reads them to choose
    // the starting screen.
    first->setcurStep(1);
    second->setcurStep(2);
    second->setDescription(Zentik::localized("guide_buildpond_2"));
    GuidePage::show(parent, {first, second});
}

CBuildPondGuideLayerStep* CBuildPondGuideLayerStep::create()
{
    return engine::make<CBuildPondGuideLayerStep>();
}

bool CBuildPondGuideLayerStep::init()
{
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
    if (!Layer::init())
        return false;
    m_layout = GuidePage::load(this, "BuildPondGuide.ccb");
    // The later methods use the wave and the hand without checking, so a layout lacking either is
    // refused here. A missing screen is tolerated.
    if (!m_layout || !at(Wave) || !at(Hand))
        return false;
    m_description = GuidePage::addDescription(this, m_layout, "guide_buildpond_1", 0.53f, 0.7f);
    return true;
}

void CBuildPondGuideLayerStep::setDescription(const char* text)
{
    if (!text)
        return engine::reportAssertion("Game/Guides/CBuildPondGuideLayer", __func__, __LINE__);
    if (m_description)
        m_description->setString(text);
}

engine::Node* CBuildPondGuideLayerStep::at(int tag) const
{
    return m_layout->childByTag(tag);
}

void CBuildPondGuideLayerStep::showScreen(int screen)
{
    // Screen 0 matches no tag and so hides all five, which is how the first page starts.
    for (int each = 1; each <= LastScreen; ++each)
        if (engine::Node* const node = at(each))
            node->setVisible(each == screen);
}

void CBuildPondGuideLayerStep::onEnter()
{
    Layer::onEnter();
    showScreen(m_curStep == 2 ? 4 : 0);
    if (m_curStep == 2)
        at(Hand)->setPosition(moveWaveToLand());
    at(Hand)->runAction(engine::CallFunction::create({this, &CBuildPondGuideLayerStep::beginTap}));
}

void CBuildPondGuideLayerStep::beginTap()
{
    constexpr float pause = 1.2f;
    at(Hand)->runAction(engine::Sequence::create(
        {engine::Delay::create(pause), engine::CallFunction::create({this, &CBuildPondGuideLayerStep::press})}));
}

void CBuildPondGuideLayerStep::press()
{
    GuidePage::press(at(Hand), {this, &CBuildPondGuideLayerStep::onTap});
}

void CBuildPondGuideLayerStep::onTap()
{
    GuidePage::showClickWave(at(Wave), {this, &CBuildPondGuideLayerStep::onTapEnd});
}

/// And tells where the hand taps there.
Point CBuildPondGuideLayerStep::moveWaveToLand()
{
    const Point land = at(LastScreen) ? at(LastScreen)->getPosition() : Point();
    // With the land at 100, 100 and offsets left unscaled, the wave goes to 100, 80 and the hand
    // to 125, 60.
    at(Wave)->setPosition(land - adjustedWay(0, 20));
    return land - adjustedWay(-25, 40);
}

void CBuildPondGuideLayerStep::goTo(const Point& place)
{
    GuidePage::moveHand(at(Hand), place, {this, &CBuildPondGuideLayerStep::beginTap});
}

void CBuildPondGuideLayerStep::onTapEnd()
{
    engine::Node* const wave = at(Wave);
    // The count doubles as the tag of the screen to show on the first page: the first tap brings
    // screen 1, the fourth screen 4.
    ++m_taps;
    wave->stopAllActions();
    wave->setVisible(false);
    // Without a goTo here the chain stops, so the second page has a single tap.
    if (m_curStep == 2)
        return showScreen(LastScreen);
    showScreen(m_taps);
    const auto place = [this](int tag) { return at(tag) ? at(tag)->getPosition() : Point(); };
    switch (m_taps)
    {
    case 1:
        // The shift is relative to where the wave stands now, so cases 1 and 2 build on each other
        // and must run in this order.
        wave->setPosition(wave->getPosition() - adjustedWay(25, 15));
        return goTo(place(2) - adjustedWay(20, 25));
    case 2:
        wave->setPosition(wave->getPosition() + adjustedWay(30, 0));
        return goTo(place(3) - adjustedWay(-40, 20));
    case 3:
        return goTo(moveWaveToLand());
    default: // the pond is there
        return;
    }
}
