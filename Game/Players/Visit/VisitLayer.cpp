/*
 * Plays a waiting animation as a chain of actions rather than a per-frame update. init loads the
 * sheet and the layout, and addBee then starts the first visit. A visit ends in updateBee, which
 * starts the next one, so the chain keeps itself going. m_flower is the flower being visited and
 * must name a node that exists, since visitFlower and updateFlower use it unchecked.
 */
#include "Game/Players/Visit/VisitLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr int flowers = 10; ///< their tags begin at 0
// Added to a flower's index, it gives the tag of its open picture: flower 3 has tag 3 when closed
// and 13 when open.
constexpr int openFlowerTag = 10;

// Frames that the cache lacks are left out, so the array may be short or empty; addBee refuses an
// empty one.
engine::Array* getBeeFrames()
{
    constexpr int count = 4;
    engine::Array* const frames = engine::Array::create();
    for (int i = 0; i < count; ++i)
        if (engine::SpriteFrame* const frame =
                engine::SpriteFrameCache::instance()->frame("neighborbee" + std::to_string(i) + ".png"))
            frames->addObject(frame);
    return frames;
}
}

VisitLayer* VisitLayer::create()
{
    return engine::make<VisitLayer>();
}

VisitLayer::VisitLayer() = default;

VisitLayer::~VisitLayer()
{
    getApp()->getTextureManager()->unloadTextureSheet("new_visit");
}

bool VisitLayer::init()
{
    if (!CPanel::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("new_visit.plist");
    m_meadow = getApp()->getLayoutManager()->loadCCBLayout("new_visit.ccb", {});
    if (!m_meadow)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    m_meadow->setIgnoreAnchor(false);
    m_meadow->setPosition(window.width / 2, window.height / 2);
    addChild(m_meadow.get());
    return addBee();
}

bool VisitLayer::addBee()
{
    constexpr int overTheFlowers = 10;
    constexpr float height = 85;
    constexpr float secondsPerFrame = 0.06f;
    const Node* const first = getFlower(0);
    engine::Array* const frames = getBeeFrames();
    if (!first || !frames->count())
        return false;
    // Taken from the first flower and kept for the whole flight, however high the other flowers
    // stand.
    m_flyingHeight = first->getPositionY() + getApp()->getGraphicsContext()->adjustedY(height);
    m_bee = engine::Sprite::create(static_cast<engine::SpriteFrame*>(frames->first()));
    // The wings run as an action of their own, beside the sequences that move the bee.
    m_bee->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame)));
    m_bee->setFlipX(true);
    m_bee->setPosition(first->getPositionX(), m_flyingHeight);
    m_meadow->addChild(m_bee.get(), overTheFlowers);
    // The bee already hovers above flower 0, so no flight comes first.
    visitFlower(nullptr);
    return true;
}

Node* VisitLayer::getFlower(int index) const
{
    // The range check matters: tag 10 belongs to the open picture of flower 0, and without the
    // check the bee would take it for an eleventh flower.
    return index >= 0 && index < flowers ? m_meadow->childByTag(index) : nullptr;
}

void VisitLayer::visitFlower(engine::IntervalAction* before)
{
    constexpr float seconds = 0.8f;
    const Node* const flower = getFlower(m_flower);
    const float x = flower->getPositionX();
    const Point onFlower(x, flower->getPositionY() + flower->getContentSize().height / 2);
    m_bee->runAction(engine::Sequence::create({before, engine::MoveTo::create(seconds, onFlower),
                                               engine::CallFunction::create({this, &VisitLayer::updateFlower}),
                                               engine::MoveTo::create(seconds, {x, m_flyingHeight}),
                                               engine::CallFunction::create({this, &VisitLayer::updateBee})}));
}

void VisitLayer::updateFlower()
{
    Node* const closed = getFlower(m_flower);
    Node* const open = m_meadow->childByTag(m_flower + openFlowerTag);
    if (!open || closed->isVisible() == open->isVisible())
        return;
    // The second line reads what the first has just set, so the two pictures swap. Pictures that
    // are both shown or both hidden were left alone above.
    open->setVisible(closed->isVisible());
    closed->setVisible(!open->isVisible());
}

void VisitLayer::updateBee()
{
    constexpr float seconds = 0.3f;
    const int next = m_flower + (m_isMovingRight ? 1 : -1);
    // At flower 9 going right, next is 10 and there is no flower, so the bee turns and visits 9
    // again. As a visit toggles the flower, this second one closes what the first opened, and the
    // way back then closes 8 to 0. Without it, flower 9 would fall out of step.
    if (const Node* const flower = getFlower(next))
    {
        m_flower = next;
        return visitFlower(engine::MoveTo::create(seconds, {flower->getPositionX(), m_flyingHeight}));
    }
    m_isMovingRight = !m_isMovingRight;
    m_bee->setFlipX(m_isMovingRight);
    visitFlower(nullptr);
}
