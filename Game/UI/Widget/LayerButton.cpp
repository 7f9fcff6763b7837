/*
 * Runs a button whose looks come from a loaded layout. init puts the layout's root into the layer
 * and keeps its animation manager; entering the scene starts the first sequence, and each end may
 * start the repeating one. Touches scale the whole layer up and back, and lifting the finger calls
 * the handler.
 */
#include "Game/UI/Widget/LayerButton.h"

#include "Engine/Action/Motion.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/UI/CLayoutManager.h"

namespace
{
constexpr float pressSeconds = 0.2f;
constexpr float releaseSeconds = 0.1f;
constexpr float pressedScale = 1.2f;
}

LayerButton* LayerButton::create(const char* layoutFile, const char* entryAnimation, const char* repeatAnimation,
                                 bool repeat)
{
    return engine::make<LayerButton>(layoutFile, entryAnimation, repeatAnimation, repeat);
}

bool LayerButton::init(const char* layoutFile, const char* entryAnimation, const char* repeatAnimation, bool repeat)
{
    if (!Layer::init())
        return false;
    engine::AnimationManager* manager = nullptr;
    engine::Node* const root =
        Zentik::getEngine()->getLayoutManager()->loadCCBILayoutFromCache(layoutFile, this, &manager, true);
    if (!root)
        return false;
    m_animationManager = manager;
    // A null name becomes an empty string, which play passes over.
    m_entryAnimation = entryAnimation ? entryAnimation : "";
    m_repeatAnimation = repeatAnimation ? repeatAnimation : "";
    m_repeat = repeat;
    const engine::Size size = root->getContentSize();
    // The touch test uses the layer's size, so it must match the layout.
    setContentSize(size);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(size.width / 2, size.height / 2);
    addChild(root);
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void LayerButton::play(const std::string& name)
{
    if (m_animationManager && !name.empty())
        m_animationManager->runAnimationsForSequenceNamed(name.c_str());
}

void LayerButton::onEnter()
{
    Layer::onEnter();
    // Taken on entering, so a scale set between creation and entering becomes the one at rest.
    m_baseScale = getScale();
    if (m_animationManager)
        m_animationManager->setDelegate(this);
    play(m_entryAnimation);
}

void LayerButton::onExit()
{
    Layer::onExit();
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
}

void LayerButton::completedAnimationSequenceNamed(const char*)
{
    // The end of the repeated sequence arrives here too, which makes the loop. Clearing m_repeat
    // lets the present round finish.
    if (m_repeat)
        play(m_repeatAnimation);
}

bool LayerButton::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    const engine::Point place = convertTouchToNodeSpace(touch);
    const engine::Size& size = getContentSize();
    if (!isOnShow() || place.x < 0 || place.y < 0 || place.x >= size.width || place.y >= size.height)
        return false;
    stopAllActions();
    // A press during the release animation starts from the resting scale again. With a base of 0.5
    // it grows to 0.6.
    setScale(m_baseScale);
    runAction(engine::ScaleTo::create(pressSeconds, m_baseScale * pressedScale));
    return true;
}

void LayerButton::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // The handler may drop the last other reference to the button, and the release animation below
    // still needs it.
    const engine::Ref<LayerButton> self(this);
    m_handler(this);
    ccTouchCancelled(touch, event);
}

void LayerButton::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    stopAllActions();
    runAction(engine::ScaleTo::create(releaseSeconds, m_baseScale));
}
