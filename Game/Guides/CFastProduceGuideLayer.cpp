#include "Game/Guides/CFastProduceGuideLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Guides/GuidePage.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Particles/StarDustContainer.h"

#include <cmath>
#include <string>

using engine::Point;
using GuidePage::adjustedWay;

namespace
{
constexpr int most = 3; ///< corn, or eggs

enum Part : int
{
    CoopPlace = 1,
    Hand,
    Wave,
    Corn = 100, ///< on the hen house
    FinishedSign = 100,
    TimerSign,
    OnlyTimerSign = 100, ///< on the page where the work starts
    Coop = 1000
};

CFastProduceGuideLayerStep* createPage(int number, const char* descriptionKey = nullptr)
{
    CFastProduceGuideLayerStep* const page = CFastProduceGuideLayerStep::create();
    if (!page)
        return nullptr;
    page->setcurStep(number);
    if (descriptionKey)
        page->setDescription(Zentik::localized(descriptionKey));
    return page;
}
}

void showFastProduceGuideNavigationLayer(engine::Layer* parent)
{
    if (!parent)
        return engine::reportAssertion("Game/Guides/CFastProduceGuideLayer", __func__, __LINE__);
    GuidePage::show(parent,
                    {createPage(1), createPage(3, "guide_fastProduce_3"), createPage(2, "guide_fastProduce_2")});
}

CFastProduceGuideLayerStep* CFastProduceGuideLayerStep::create()
{
    return engine::make<CFastProduceGuideLayerStep>();
}

CFastProduceGuideLayerStep::CFastProduceGuideLayerStep() = default;

CFastProduceGuideLayerStep::~CFastProduceGuideLayerStep() = default;

bool CFastProduceGuideLayerStep::init()
{
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
    if (!Layer::init())
        return false;
    m_layout = GuidePage::load(this, "FastProduceGuide.ccb");
    const std::string folder = QMUtils::getAppropriateResourcePath();
    m_coop = engine::Sprite::create(folder + "/11_neighbor.png");
    if (!m_layout || !m_coop || !at(CoopPlace) || !at(Hand) || !at(Wave))
        return false;
    engine::SpriteFrameCache::instance()->addFrames(folder + "/11/texture.plist");
    m_description = GuidePage::addDescription(this, m_layout, "guide_fastProduce_1", 0.515f, 0.7f);
    m_coop->setScale(GuidePage::pictureScale());
    m_coop->setPosition(at(CoopPlace)->getPosition());
    m_layout->addChild(m_coop, 0, Coop);
    m_signPlace = at(Hand)->getPosition();
    return true;
}

void CFastProduceGuideLayerStep::setDescription(const char* text)
{
    if (!text)
        return engine::reportAssertion("Game/Guides/CFastProduceGuideLayer", __func__, __LINE__);
    if (m_description)
        m_description->setString(text);
}

engine::Node* CFastProduceGuideLayerStep::at(int tag) const
{
    return m_layout->childByTag(tag);
}

void CFastProduceGuideLayerStep::show(int tag, bool isVisible)
{
    if (engine::Node* const sign = at(tag))
        sign->setVisible(isVisible);
}

void CFastProduceGuideLayerStep::addSign(const char* frame, int tag)
{
    engine::Sprite* const sign = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
    sign->setPosition(m_signPlace);
    m_layout->addChild(sign, 0, tag);
}

// The taps

void CFastProduceGuideLayerStep::onEnter()
{
    Layer::onEnter();
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
    at(Hand)->runAction(engine::CallFunction::create({this, &CFastProduceGuideLayerStep::beginTap}));
    if (m_curStep == Starting)
    {
        addSign("chicken_coop_time.png", OnlyTimerSign);
        show(OnlyTimerSign, false); // until the tap
        showCorn(most);
    }
    else if (m_curStep == Finishing)
    {
        addSign("chciken_coop_finished.png", FinishedSign);
        addSign("chicken_coop_time.png", TimerSign);
        at(Wave)->setPosition(m_signPlace + adjustedWay(20, 0));
        at(Hand)->setPosition(m_signPlace + adjustedWay(40, -20));
        showCorn(most);
    }
}

void CFastProduceGuideLayerStep::beginTap()
{
    constexpr float pause = 1.2f;
    at(Hand)->runAction(engine::Sequence::create(
        {engine::Delay::create(pause), engine::CallFunction::create({this, &CFastProduceGuideLayerStep::press})}));
}

void CFastProduceGuideLayerStep::press()
{
    if (m_curStep == Starting)
        show(OnlyTimerSign, false);
    else if (m_curStep == Finishing)
    {
        show(FinishedSign, false);
        show(TimerSign, true);
    }
    GuidePage::press(at(Hand), {this, &CFastProduceGuideLayerStep::onTap});
}

void CFastProduceGuideLayerStep::onTap()
{
    if (m_curStep == Filling)
        showCorn(m_corn + 1);
    else if (m_curStep == Finishing)
    {
        addOutline();
        addToCoop("11_output_1_1_" + std::to_string(m_corn) + ".png", {31, 52});
        showCorn(m_corn - 1);
        show(FinishedSign, true);
        show(TimerSign, false);
    }
    GuidePage::showClickWave(at(Wave), {this, &CFastProduceGuideLayerStep::onTapEnd});
}

void CFastProduceGuideLayerStep::onTapEnd()
{
    at(Wave)->stopAllActions();
    at(Wave)->setVisible(false);
    if (m_curStep == Starting)
        show(OnlyTimerSign, true);
    else if (m_curStep == Filling ? m_corn < most : m_corn > 0)
        beginTap();
}

// The hen house

void CFastProduceGuideLayerStep::showCorn(int count)
{
    m_corn = count;
    m_coop->removeChildByTag(Corn, true);
    if (count > 0)
        addToCoop("11_input_1_1_" + std::to_string(count) + ".png", {95, 86}, Corn);
}

void CFastProduceGuideLayerStep::addToCoop(const std::string& frame, const Point& pixel, int tag)
{
    const float density = Zentik::CGraphicsUtil::getScaleValueForSprite();
    engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
    picture->setAnchorPoint({0, 0});
    picture->setPosition(pixel.x / density, pixel.y / density);
    m_coop->addChild(picture, 0, tag);
}

void CFastProduceGuideLayerStep::addOutline()
{
    constexpr Point halfTile(15, 7);
    const float density = Zentik::CGraphicsUtil::getScaleValueForSprite();
    const float width = std::floor(10 / density); // in tiles
    const float depth = std::floor(8 / density);
    const Point bottom(-(width - depth) * halfTile.x, -halfTile.y - (width + depth - 2) * halfTile.y);
    const Point left(-width * halfTile.x, -(width - 1) * halfTile.y);
    const Point right(depth * halfTile.x, -(depth - 1) * halfTile.y);
    const Point top(0, halfTile.y);
    const Point middle = (left + right) * 0.5f;
    const float scale = density * getApp()->getGraphicsContext()->adjustedScale(1) / 2;

    const auto stars = engine::Ref<StarDustContainer>::adopt(new StarDustContainer);
    stars->setVertices((bottom - middle) * scale, (left - middle) * scale, (right - middle) * scale,
                       (top - middle) * scale);
    constexpr int edges[][2] = {{0, 1}, {1, 3}, {3, 2}, {2, 0}};
    for (const auto& [from, to] : edges)
        stars->setLineState(from, to, true);
    stars->setPosition(at(CoopPlace)->getPosition());
    stars->onAnimationEnter();
    m_layout->addChild(stars, BIGGER_ZORDER);
}
