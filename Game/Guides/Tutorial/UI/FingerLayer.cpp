/*
 * Loads a finger from a layout file and plays a named animation at a given place. The constructor
 * only keeps the place, the scale and the animation's name; onEnter() applies them whenever the
 * layer enters the scene. The layer is the delegate of its animations only between onEnter() and
 * onExit().
 */
#include "Game/Guides/Tutorial/UI/FingerLayer.h"

#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

FingerLayer* FingerLayer::create(float x, float y, float scale, const std::string& animation)
{
    auto* const finger = new FingerLayer(x, y, scale, animation);
    return engine::autoreleased(finger, finger->init());
}

FingerLayer::FingerLayer(float x, float y, float scale, const std::string& animation)
    : m_x(x), m_y(y), m_scale(scale), m_animation(animation)
{
}

FingerLayer::~FingerLayer() = default;

bool FingerLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const root = getApp()->getLayoutManager()->loadCCBILayout("UI_lesson_finger.ccbi", this, &animations);
    // The animation manager is as necessary as the root: playAnimation(), onEnter() and onExit()
    // use it without a check, so they need an init() that has succeeded.
    if (!root || !animations)
        return false;
    m_animations = animations;
    setPanel(root);
    addChild(root);
    return true;
}

void FingerLayer::playAnimation(const std::string& name)
{
    m_animations->runAnimationsForSequenceNamed(name.c_str());
}

void FingerLayer::closeLayer()
{
    willClose(0);
}

void FingerLayer::onEnter()
{
    CBaseLayer::onEnter();
    m_animations->setDelegate(this);
    setPosition(m_x, m_y);
    getPanel()->setScale(m_scale);
    playAnimation(m_animation);
}

void FingerLayer::onExit()
{
    CBaseLayer::onExit();
    // Undoes the setDelegate() of onEnter(), so that the manager does not keep a pointer to a
    // layer that has left the scene.
    m_animations->setDelegate(nullptr);
}
