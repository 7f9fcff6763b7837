/*
 * Plays the cook animation over the panel: copies of the two material icons fly together, a burst
 * and turning rays flash where they meet, and a copy of the product appears there and flies to the
 * barn. productFlyToBarn() starts it all and calls the burst and the rays by timed actions, so the
 * delays in the separate sequences have to fit each other. The icons of the panel stay in place
 * and only lend their positions and scales. What is added to the view removes itself at the end.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Houses/Kitchen/CParticleBlending.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Curve;
using engine::Delay;
using engine::Ease;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::RemoveSelf;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
// Nodes of the view, and what ends them.
constexpr int raysTag = 56;
constexpr int burstTag = 57;
// Equal to burstTag without a clash: this one marks an action on the rays, the other a child of
// the view.
constexpr int flareTag = 57;
constexpr int burstEndTag = 58;
}

// Leaves out the product icon, which the burst and the rays do not need; productFlyToBarn() tests
// it separately.
bool KitchenMakerPanel::canAnimate() const
{
    return m_view && m_background && m_slots[0].icon && m_slots[1].icon;
}

// In the view's coordinates, halfway in x but at the height of the first icon: icons at (100, 60)
// and (300, 50) meet at (200, 60). Both icons must exist, so canAnimate() has to be asked first.
Point KitchenMakerPanel::getMeetingPoint() const
{
    const auto place = [this](const Slot& slot) {
        return m_view->convertToNodeSpace(slot.icon->convertToWorldSpaceAR({0, 0}));
    };
    const Point first = place(m_slots[0]);
    return {(first.x + place(m_slots[1]).x) / 2, first.y};
}

Sprite* KitchenMakerPanel::copyIcon(const engine::Weak<Sprite>& icon, int z)
{
    Sprite* const copy = GameUtil::deepCopyFromSprite(icon.get(), true);
    // The icon sits inside its holder and the copy directly in the view, so the position goes
    // through world space to land on the same spot.
    copy->setPosition(m_view->convertToNodeSpace(icon->convertToWorldSpaceAR({0, 0})));
    m_view->addChild(copy, z);
    return copy;
}

void KitchenMakerPanel::productFlyToBarn()
{
    if (!m_view || !m_productNode || !m_slots[0].node || !m_slots[1].node || !m_background || !m_cookingLayer)
        return;
    const engine::Callback<> addHint(m_cookingLayer.get(), &KitchenCookingLayer::addHintLabel);
    // Missing pictures cancel only the flight. The hint still comes, after a short delay.
    if (!canAnimate() || !m_productIcon)
    {
        constexpr float hintDelay = 0.5f;
        m_cookingLayer->runAction(Sequence::create({Delay::create(hintDelay), engine::CallFunction::create(addHint)}));
        return;
    }
    const Point meetingPoint = getMeetingPoint();
    flyTogether(0, meetingPoint);
    flyTogether(1, meetingPoint);
    // The materials arrive after 0.6 s and begin to fade at 0.7 s, which is when the burst starts.
    // The rays follow at 0.8 s, together with the dish in flyProduct(). A change to one of these
    // times needs the others adjusted.
    runAction(Sequence::create(
        {Delay::create(0.7f), engine::CallFunction::create({this, &KitchenMakerPanel::productShowBlastAction}),
         Delay::create(0.1f), engine::CallFunction::create({this, &KitchenMakerPanel::pruductSunShineAction})}));
    flyProduct(meetingPoint);

    constexpr float wholeAnimation = 3;
    // An action without effect that marks the cooking layer, through its tag, as busy with the
    // animation. Its 3 s outlast the longest part, the dish's 2.6 s.
    engine::Action* const wait = Delay::create(wholeAnimation);
    wait->setTag(cookAnimationTag);
    m_cookingLayer->runAction(wait);
}

void KitchenMakerPanel::flyTogether(int index, const Point& meetingPoint)
{
    constexpr float gap = 5;
    const float scale = m_iconScales[index];
    // The first material stops a little left of the meeting point and the second a little right,
    // so that one does not hide the other.
    const Point target = meetingPoint + Point(kitchen::scaled(index == 0 ? -gap : gap), 0);
    copyIcon(m_slots[index].icon, 2)
        ->runAction(Sequence::create(
            {ScaleTo::create(0.1f, 1.2f * scale), Delay::create(0.1f),
             Ease::create(engine::MoveTo::create(0.4f, target), Curve::In, 5), Delay::create(0.1f),
             Parallel::create({ScaleTo::create(0.2f, 0.4f), engine::FadeOut::create(0.2f)}), RemoveSelf::create()}));
}

void KitchenMakerPanel::flyProduct(const Point& meetingPoint)
{
    const float scale = m_iconScales[2];
    const Point barn = m_view->convertToNodeSpace(m_cookingLayer->getBarnPos()) + Point(5, 5);
    const Point way = meetingPoint - barn;
    // Where the first curve ends and the second begins. With the barn at (0, 0) and the meeting
    // point at (100, 200) it is (50, 80). The first curve's control point is then (90, 270), above
    // the start, so the dish rises before it falls.
    const Point halfWay = barn + Point(0.3f * way.x + 20, 0.2f * way.y + 40);

    Sprite* const dish = copyIcon(m_productIcon, 3);
    // Replaces the place copyIcon() chose: the dish appears where the materials met, not at the
    // product's icon. It stays invisible for the first 0.8 s.
    dish->setPosition(meetingPoint);
    dish->setOpacity(0);
    dish->setScale(0.4f * scale);
    // The steps add up to 0.8 + 0.2 + 0.5 + 0.7 + 0.1 + 0.3 = 2.6 s. The hint is called on arrival
    // and before RemoveSelf, which takes away the node that runs this sequence.
    dish->runAction(Sequence::create(
        {Delay::create(0.8f), Parallel::create({engine::FadeIn::create(0.2f), ScaleTo::create(0.2f, 1.2f * scale)}),
         Delay::create(0.5f),
         Parallel::create(
             {Ease::create(engine::BezierTo::create(0.7f, meetingPoint,
                                                    barn + Point(0.7f * way.x + 20, 1.2f * way.y + 30), halfWay),
                           Curve::In, 1.5f),
              ScaleTo::create(0.7f, 0.5f * scale)}),
         Delay::create(0.1f),
         engine::BezierTo::create(0.3f, halfWay, barn + Point(0.15f * way.x + 10, 0.5f * way.y + 10), barn),
         engine::CallFunction::create(engine::Callback<>(m_cookingLayer.get(), &KitchenCookingLayer::addHintLabel)),
         RemoveSelf::create()}));
}

void KitchenMakerPanel::productShowBlastAction()
{
    // Asked again because this runs 0.7 s after the start, when the view or an icon may be gone.
    if (!canAnimate())
        return;
    // A burst still in the view from an earlier run is restarted instead of doubled. Without a
    // texture there is no burst, and the rays come all the same.
    auto* burst = dynamic_cast<CParticleBlending*>(m_view->childByTag(burstTag));
    if (!burst)
    {
        engine::Texture* const texture = engine::TextureCache::instance()->load("particle-fire.png");
        burst = texture ? CParticleBlending::create() : nullptr;
        if (!burst)
            return;
        burst->setPosition(getMeetingPoint());
        burst->setDuration(0.3f);
        burst->setTexture(texture);
        m_view->addChild(burst, 4, burstTag);
    }
    burst->resetSystem();
    // An earlier removal still waiting would cut the restarted burst short.
    burst->stopActionsByTag(burstEndTag);
    engine::Action* const end = Sequence::create({Delay::create(0.4f), RemoveSelf::create()});
    end->setTag(burstEndTag);
    burst->runAction(end);
}

void KitchenMakerPanel::pruductSunShineAction()
{
    if (!canAnimate())
        return;
    Node* rays = m_view->childByTag(raysTag);
    if (!rays)
    {
        constexpr int count = 12;
        constexpr float disorder = 3; ///< degrees
        rays = Node::create();
        rays->setPosition(getMeetingPoint());
        rays->setScale(0.3f);
        for (int i = 0; i < count; ++i)
        {
            Sprite* const ray = getApp()->getTextureManager()->spriteWithFrameNameSafe("kitchenimage_sunshine.png");
            // The middle of the right edge becomes the pivot, so all rays turn around the common
            // centre like spokes.
            ray->setAnchorPoint({1, 0.5f});
            // Steps of 30 degrees, each off by up to 3: the ray with i = 3 lands between 87 and
            // 93.
            ray->setRotation(static_cast<float>(i) * 360 / count + engine::Random::between(-disorder, disorder));
            ray->setOpacity(100);
            ray->runAction(engine::FadeTo::create(0.4f, 255));
            rays->addChild(ray);
        }
        m_view->addChild(rays, 2, raysTag);
    }
    // The old flare would remove the rays before the new one is done. Reused rays go on from their
    // present size and angle.
    rays->stopActionsByTag(flareTag);
    // The growth ends after 0.4 s while the turn takes 0.8 s. Parallel waits for the longer one,
    // so the rays are removed after 0.8 s.
    engine::Action* const flare =
        Sequence::create({Parallel::create({Ease::create(ScaleTo::create(0.4f, 0.8f), Curve::In, 2),
                                            engine::RotateBy::create(0.8f, 120)}),
                          RemoveSelf::create()});
    flare->setTag(flareTag);
    rays->runAction(flare);
    getApp()->getAudioService()->playEffect("kitchen_cooking.mp3");
}
