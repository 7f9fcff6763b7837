/*
 * Shows a barn that stays while goods fly to it and takes itself away afterwards. barnAppear
 * counts a product out and barnScale counts it in with a pulse; the end of a pulse, or of the
 * appearing sequence, asks barnDisappear whether the count is down to zero. The ends of the two
 * layout sequences move the state on, and the end of the disappearing one removes the layer from
 * its parent.
 */
#include "Game/Players/Visit/NeighborBarnLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <algorithm>
#include <string_view>

using engine::Size;

namespace
{
constexpr const char* appearing = "1";
constexpr const char* disappearing = "2";
constexpr int pulseTag = 9527;
}

NeighborBarnLayer* NeighborBarnLayer::create()
{
    return engine::make<NeighborBarnLayer>();
}

NeighborBarnLayer::NeighborBarnLayer() = default;
NeighborBarnLayer::~NeighborBarnLayer() = default;

bool NeighborBarnLayer::init()
{
    if (!Layer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout("neighborbarn.ccbi", this, &animations, true);
    m_animations = animations;
    if (!root)
        return false;
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    setPosition(getPosition() + engine::Point(screen.adjustedScale(screen.getScreenRoundedRectangleOffset()),
                                              m_barn ? m_barn->getContentSize().height : 0));
    if (m_barn)
        m_barnScale = m_barn->getScaleX();
    addChild(root);
    return true;
}

bool NeighborBarnLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node)
{
    if (target != this || std::string_view(name) != "barn")
        return false;
    takeMember(m_barn, node, name);
    return true;
}

void NeighborBarnLayer::onEnter()
{
    Layer::onEnter();
    if (!m_animations)
        return;
    m_animations->setDelegate(this);
    m_state = State::Appearing;
    play(appearing);
}

void NeighborBarnLayer::onExit()
{
    // The manager must not go on reporting to a layer that has left the stage.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    Layer::onExit();
}

void NeighborBarnLayer::play(const char* sequence)
{
    m_animations->runAnimationsForSequenceNamed(sequence);
}

void NeighborBarnLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == appearing)
    {
        m_state = State::Shown;
        // All may have arrived before the barn was there.
        barnDisappear();
    }
    else if (std::string_view(name) == disappearing)
    {
        m_state = State::Hidden;
        removeFromParent();
    }
}

void NeighborBarnLayer::barnAppear()
{
    ++m_pending;
    // A barn on its way out is called back; one that is appearing or shown is kept by the count
    // alone.
    if (m_state == State::Disappearing && m_animations)
        play(appearing);
}

void NeighborBarnLayer::barnScale()
{
    constexpr float seconds = 0.3f;
    --m_pending;
    // Before the barn is shown, an arrival just lowers the count, which is looked at when the
    // appearing sequence ends.
    if (!m_barn || m_state != State::Shown)
        return;
    // A new arrival replaces the running pulse along with its closing call, so two pulses don't
    // pull at the scale. With a scale of 0.5 the barn grows to 0.65 and is back after 0.6 seconds.
    m_barn->stopActionsByTag(pulseTag);
    engine::Action* const pulse = engine::Sequence::create(
        {engine::ScaleTo::create(seconds, 1.3f * m_barnScale), engine::ScaleTo::create(seconds, m_barnScale),
         engine::CallFunction::create({this, &NeighborBarnLayer::barnDisappear})});
    pulse->setTag(pulseTag);
    m_barn->runAction(pulse);
}

void NeighborBarnLayer::barnDisappear()
{
    if (!m_animations || m_pending > 0)
        return;
    m_state = State::Disappearing;
    play(disappearing);
}

void NeighborBarnLayer::setReplaceWithGiftBoxIcon()
{
    if (!m_barn)
        return;
    getApp()->getTextureManager()->loadTextureSheet("menu.plist");
    engine::Sprite* const gift = getApp()->getTextureManager()->spriteWithFrameNameSafe("menu_gift.png");
    const Size barn = m_barn->getContentSize();
    const Size size = gift->getContentSize();
    m_barn->setDisplayFrame(gift->getDisplayFrame());
    // The smaller ratio keeps the gift within the barn's former size: for a barn of 100 by 80 and
    // a gift of 200 by 100, min(0.5, 0.8) gives 0.5. Later pulses return to this scale.
    m_barnScale = std::min(barn.width / size.width, barn.height / size.height);
    m_barn->setScale(m_barnScale);
}

engine::Point NeighborBarnLayer::getBarnIconPosition() const
{
    return m_barn ? m_barn->convertToWorldSpaceAR({0, 0}) : engine::Point();
}
