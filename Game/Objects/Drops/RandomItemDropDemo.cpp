/*
 * Plays a one-off effect for an item: its picture jumps inside a layout, three stars rise from it,
 * and the layer fades and removes itself. Control runs on callbacks: entering the scene starts the
 * jump, its end launches the stars, and the last star to finish starts the fade. A popup that
 * names the item can be queued meanwhile; it is held back until the stars are gone or the layer
 * leaves. Name and picture have to be set before that popup is requested, because it is built from
 * both at once.
 */
#include "Game/Objects/Drops/RandomItemDropDemo.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Objects/Drops/RandomItemWindow.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <algorithm>
#include <string_view>
#include <utility>

using engine::Point;
using engine::Random;
using engine::Sequence;
using engine::Sprite;

namespace
{
// The item and the stars share one container; the tags let getSprite find the item and not a star.
constexpr int itemTag = 0;
constexpr int starTag = 1;
constexpr int starCount = 3;

float getDensity()
{
    return engine::Director::instance()->getContentScaleFactor();
}

float getAdjustedScale()
{
    return getApp()->getGraphicsContext()->adjustedScale(1);
}

/// Up and away, through one side and out at the other.
engine::BezierTo* makeFlight(float seconds, const engine::Size& size)
{
    const float width = size.width;
    const float height = size.height;
    // The three points lie in height bands that meet but don't overlap, so the curve keeps rising.
    // For a size of 100 by 80 the bands are 40 to 80, 80 to 120 and 120 to 200.
    const Point first(Random::between(-0.5f * width, 1.5f * width), Random::between(0.5f * height, height));
    const auto drawLeft = [=] { return Random::between(-0.5f * width, 0.5f * width); };
    const auto drawRight = [=] { return Random::between(0.5f * width, 1.5f * width); };
    // The second point goes to the other half from the first, and the end returns to the first
    // one's half. With a width of 100, a first x of 120 gives a second x of -50 to 50 and an end x
    // of 50 to 150.
    const bool isFirstRight = first.x > width / 2;
    const Point second(isFirstRight ? drawLeft() : drawRight(), Random::between(height, 1.5f * height));
    const Point end(isFirstRight ? drawRight() : drawLeft(), Random::between(1.5f * height, 2.5f * height));
    return engine::BezierTo::create(seconds, first, second, end);
}
}

RandomItemDropDemo* RandomItemDropDemo::create()
{
    return engine::make<RandomItemDropDemo>();
}

RandomItemDropDemo::~RandomItemDropDemo()
{
    releaseQueue(); // it may never have been shown
}

bool RandomItemDropDemo::init()
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
    engine::NodeLoaderLibrary* const loaders = engine::NodeLoaderLibrary::create();
    loaders->add("RandomItemDropDemo", RandomItemDropDemoLoader::loader());
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout =
        engine::LayoutReader::create(loaders, this, this, this)
            ->read(QMUtils::getAppropriateResourcePath() + "/drop/drop.ccbi", this, &animations);
    // Reading the layout fills m_itemContainer through onAssignCCBMemberVariable, so it can be
    // tested only now. The other methods use it and m_animations without a check and rely on this
    // failure.
    if (!layout || !animations || !m_itemContainer)
        return false;
    m_animations = animations;
    if (getDensity() > 1)
        FX::setRecursiveScale(layout, getDensity(), getDensity());
    addChild(layout);
    setAnchorPoint(layout->getAnchorPoint());
    setContentSize(layout->getContentSize());
    return true;
}

bool RandomItemDropDemo::onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node)
{
    if (target != this || std::string_view(name) != "itemContainer")
        return false;
    m_itemContainer = node;
    return true;
}

// The item

Sprite* RandomItemDropDemo::getSprite()
{
    return dynamic_cast<Sprite*>(m_itemContainer->childByTag(itemTag));
}

void RandomItemDropDemo::setSprite(Sprite* picture)
{
    // The picture passed in may be the one already shown. Without this reference, emptying the
    // container could free it before it is added again.
    const engine::Ref<Sprite> keep(picture);
    m_itemContainer->removeAllChildren();
    if (!picture)
        return;
    const engine::Size& size = m_itemContainer->getContentSize();
    picture->setPosition(size.width / 2, size.height / 2);
    picture->setScale(getDensity());
    m_itemContainer->addChild(picture, 0, itemTag);
}

void RandomItemDropDemo::pushPromptWindow()
{
    Sprite* const picture = getSprite();
    if (!picture)
        return;
    Sprite* const copy = GameUtil::deepCopyFromSprite(picture, false);
    copy->setScale(std::max(getDensity(), getAdjustedScale()) > 1 ? 1.5f : 0.75f);
    CNodeQueueManager* const queue = controllers()->getNodeQueueManager();
    // The queue is stopped before the push so that the window waits for the effect. The flag
    // records that this layer owes the queue a release.
    queue->disableCheckNode();
    m_holdsQueue = true;
    constexpr int priority = 10;
    queue->pushNodeToQueue(engine::autoreleased(new RandomItemWindow(m_name, copy)), 0, priority);
}

/// Popups wait no longer, also when the farm was left in the middle of it.
void RandomItemDropDemo::releaseQueue()
{
    // The last star, onExit and the destructor all come here. The exchange clears the flag as it
    // reads it, so one hold is released once.
    if (std::exchange(m_holdsQueue, false))
        controllers()->getNodeQueueManager()->enableCheckNode();
}

// The show

void RandomItemDropDemo::onEnter()
{
    Layer::onEnter();
    // The delegate has to be in place before the sequence runs, since its completion launches the
    // stars.
    m_animations->setDelegate(this);
    m_itemContainer->setVisible(true);
    m_animations->runAnimationsForSequenceNamed(Random::next() % 2 ? "jump_1" : "jump_2");
}

void RandomItemDropDemo::onExit()
{
    m_animations->setDelegate(nullptr);
    releaseQueue();
    // When the fade ends the layer, its children simply go with it. On another exit they are
    // dropped here, stars in flight included.
    if (!m_isLeaving)
        removeAllChildren();
    Layer::onExit();
}

void RandomItemDropDemo::completedAnimationSequenceNamed(const char*)
{
    // Set in full before the first star starts, since each star counts it down when done.
    m_starsInSky = starCount;
    for (int number = 0; number < starCount; ++number)
        addStar(number);
}

void RandomItemDropDemo::addStar(int number)
{
    constexpr float flight = 2.5f; ///< seconds
    const engine::Size size = getContentSize();
    Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("star_special.png");
    star->setVisible(false);
    star->setScale(1 / getAdjustedScale());
    star->setRotation(Random::between(0, 360));
    star->setPosition(Random::between(0.25f * size.width, 0.75f * size.width), 0);
    m_itemContainer->addChild(star, 0, starTag);
    // The cast keeps the division from giving 0 for every star: they start after 0, 0.33 and 0.67
    // seconds, so the last is done about 3.2 seconds after the jump. Each reports to onStarGone
    // before it removes itself.
    star->runAction(Sequence::create(
        {engine::Delay::create(static_cast<float>(number) / starCount), engine::Show::create(),
         engine::Parallel::create({engine::Ease::create(engine::FadeOut::create(flight), engine::Curve::In, 2),
                                   engine::RotateBy::create(flight, 720), makeFlight(flight, size)}),
         engine::CallFunction::create({this, &RandomItemDropDemo::onStarGone}), engine::RemoveSelf::create()}));
}

void RandomItemDropDemo::onStarGone()
{
    constexpr float fading = 1.5f;
    if (--m_starsInSky > 0)
        return;
    // Freed before the fade, so that the window needn't wait another 1.5 seconds.
    releaseQueue();
    m_isLeaving = true;
    FadeToEx* const fade = FadeToEx::create(fading, 0);
    fade->setStartOpacity(255);
    runAction(Sequence::create({fade, engine::RemoveSelf::create()}));
}

RandomItemDropDemoLoader* RandomItemDropDemoLoader::loader()
{
    return engine::autoreleased(new RandomItemDropDemoLoader);
}

engine::Node* RandomItemDropDemoLoader::createNode()
{
    return RandomItemDropDemo::create();
}

static const auto binding = engine::ScriptClass<RandomItemDropDemo, engine::Layer>("Game", "RandomItemDropDemo")
                                .function("create", &RandomItemDropDemo::create)
                                .method("getName", &RandomItemDropDemo::getName)
                                .method("setName", &RandomItemDropDemo::setName)
                                .method("getSprite", &RandomItemDropDemo::getSprite)
                                .method("setSprite", &RandomItemDropDemo::setSprite)
                                .method("pushPromptWindow", &RandomItemDropDemo::pushPromptWindow);
