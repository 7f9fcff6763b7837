/*
 * Sends reward sprites flying to HUD counters, the barn, the gift box or a given point, and
 * removes them when they get there. The public functions choose the target and what happens on
 * arrival, helpers build the path and the fade from a Flight, and launch() hides the sprite and
 * starts the whole sequence. Where a counter has to wait for its reward, an Arrival inside the
 * last callback holds it and lets it go. Flights that need the HUD return null without one, and
 * attaching the flying sprite to a parent is left to the caller. The functions at the end are
 * short effects that need no HUD.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDCounter.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/AnimationCallback.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <strings.h>

using engine::CallFunction;
using engine::Delay;
using engine::IntervalAction;
using engine::Parallel;
using engine::Point;
using engine::Sequence;
using engine::Sprite;

namespace
{
// A flight of two seconds rests for half a second first.
constexpr float pauseBeforeFlight = 0.25f; ///< of a flight's duration
constexpr float easingRate = 0.6f;

Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

/// Keeps a counter from counting until the reward has arrived, or has gone with its scene.
class Arrival : public engine::Object
{
public:
    // holdsCounter only decides whether the hold is announced now. The property is stored either
    // way, so the end of the flight is reported for it in both cases.
    Arrival(USER_PROPERTY_TYPE property, bool holdsCounter, HUDCounter pulse, HUDCounter sound)
        : m_property(property), m_pulse(pulse), m_sound(sound)
    {
        if (holdsCounter)
            getApp()->getEventCenter()->sigInfoAnimationOver(true, property);
    }
    // Covers flights that are cut short: when the action is destroyed before it has run, the
    // counter is let go here. After arrive() this does nothing.
    ~Arrival() override { releaseCounter(); }

    void arrive(engine::Node* node)
    {
        // Looked up on landing and not at the start, since the HUD may have gone or changed during
        // the flight.
        HUDLayer* const hud = hudOnScreen();
        if (hud && m_property != kPropertyInvaild) // scripts may count instead
            hud->infoAnimationOver(node, m_property);
        else
            releaseCounter();
        // Marks the property as dealt with, so the destructor doesn't report it a second time.
        m_property = kPropertyInvaild;
        if (hud && m_pulse)
            hud->runEffectAnimation(node, m_pulse);
        if (hud && m_sound)
            hud->playEffectSound(node, m_sound);
    }

private:
    void releaseCounter()
    {
        if (m_property != kPropertyInvaild)
            getApp()->getEventCenter()->sigInfoAnimationOver(false, m_property);
        m_property = kPropertyInvaild;
    }

    // kPropertyInvaild means that there is nothing left to report.
    USER_PROPERTY_TYPE m_property;
    HUDCounter m_pulse;
    HUDCounter m_sound;
};

/// Runs arrive() at the end of a flight, and keeps the counter held no longer than the flight lives.
CallFunction* arrival(USER_PROPERTY_TYPE property, bool holdsCounter, HUDCounter pulse, HUDCounter sound)
{
    // The callback takes over the Arrival, and the local reference ends with this function. From
    // then on the Arrival lives and dies with the action.
    const auto one = engine::Ref<Arrival>::adopt(new Arrival(property, holdsCounter, pulse, sound));
    return CallFunction::create({one.get(), &Arrival::arrive});
}

CallFunction* callback(void (AnimationCallback::*function)(engine::Node*, void*), const char* data = nullptr)
{
    // Only the pointer is passed on, so the text has to live until the action has run. String
    // literals do.
    return CallFunction::create({getCallbacker(), function}, const_cast<char*>(data));
}

CallFunction* removal()
{
    return callback(&AnimationCallback::remove);
}

uint8_t toOpacity(float fraction)
{
    // 0.5 gives 127, and 1.5 is cut to 255. Without the clamp, a value out of range would have no
    // defined result as a byte.
    return static_cast<uint8_t>(std::clamp(fraction, 0.0f, 1.0f) * 255);
}

/// Level first, then up or down to the target. Where that is right above or below, the way bows sideways.
engine::BezierTo* pathTo(const Point& start, const Point& end, float duration)
{
    constexpr float straight = 25;
    // The corner between start and end: level with the start and straight above or below the end.
    Point control(end.x, start.y);
    if (std::abs(start.x - end.x) < straight)
    {
        const float side = start.x > end.x ? -1.0f : 1.0f;
        // Half the height to the side, at middle height. From (100, 100) to (110, 500) the control
        // point is (300, 300). The bow leans towards the end, and to the right when both have the
        // same x.
        control = {start.x + side * std::abs(start.y - end.y) / 2, (end.y + start.y) / 2};
    }
    return engine::BezierTo::create(duration, start, control, end);
}

// Callers fill this in braces, by position. Four fields in a row are floats, so changing their
// order would swap meanings without an error.
struct Flight
{
    // May be null; launch() then returns null.
    Sprite* sprite;
    Point from;
    // From 0 to 1, like endOpacity; toOpacity() turns both into bytes.
    float startOpacity;
    float endOpacity;
    // Seconds before the sprite gets its start opacity.
    float delay;
    // Seconds before the show callback, counted from the launch and not from the end of delay.
    float show;
};

/// Moves and fades at the same time.
IntervalAction* fly(const Flight& flight, IntervalAction* path, float firstFade, float lastFade)
{
    // launch() has already set the start opacity, so the first part just holds it and the second
    // does the fading. Both times together should equal the path's duration, so that the fade ends
    // on arrival.
    IntervalAction* const fading = Sequence::create({FadeToEx::create(firstFade, toOpacity(flight.startOpacity)),
                                                     FadeToEx::create(lastFade, toOpacity(flight.endOpacity))});
    // The easing wraps both, so the fade slows down together with the movement.
    return engine::Ease::create(Parallel::create({path, fading}), engine::Curve::Out, easingRate);
}

/// Hides the sprite at its start until its time comes, then lets it fly and do what comes at the end.
Sprite* launch(const Flight& flight, float pause, IntervalAction* takeOff, IntervalAction* way, IntervalAction* end)
{
    Sprite* const sprite = flight.sprite;
    // The actions passed in are never run in this case. An Arrival among them still frees its
    // counter when it is destroyed.
    if (!sprite)
        return nullptr;
    sprite->setVisible(false);
    // Children don't necessarily follow the sprite's own opacity, so they are set as well.
    FX::setRecursiveOpacity(sprite, 0);
    sprite->setPosition(flight.from);
    // takeOff is for things that happen as the sprite sets off, and is null in flights that have
    // none.
    sprite->runAction(
        Sequence::create({Delay::create(flight.delay), FadeToEx::create(0, toOpacity(flight.startOpacity)),
                          Delay::create(pause), takeOff, way, end}));
    // A separate action, because its time runs beside the flight's own delay.
    sprite->runAction(Sequence::create({Delay::create(flight.show), callback(&AnimationCallback::show)}));
    return sprite;
}

Sprite* flyToCounter(const Flight& flight, const Point& target, float duration, CallFunction* arrived)
{
    // The opacity holds for 60 percent of the way and changes over the other 40. The removal comes
    // last, since it takes away the sprite that runs the sequence.
    return launch(flight, duration * pauseBeforeFlight, nullptr,
                  fly(flight, pathTo(flight.from, target, duration), duration * 0.6f, duration * 0.4f),
                  Sequence::create({arrived, removal()}));
}

/// The counter that the HUD shows there waits for the reward.
Sprite* flyToHUD(const Flight& flight, Point (HUDLayer::*getPlace)(), USER_PROPERTY_TYPE property, HUDCounter counter,
                 bool sound)
{
    HUDLayer* const hud = hudOnScreen();
    // The HUD is tested before the Arrival is made, so no counter is held for a flight that can't
    // start. The target is read once, now, and doesn't follow the HUD if it moves.
    return hud ? flyToCounter(flight, (hud->*getPlace)(), 1,
                              arrival(property, true, counter, sound ? counter : HUDCounterNone))
               : nullptr;
}

/// Ends in a star, and grows while it fades.
Sprite* flyToStar(const Flight& flight, const Point& target, const char* star, CallFunction* shown)
{
    // Tested here and not left to launch(), because the scale is read before that.
    if (!flight.sprite)
        return nullptr;
    constexpr float seconds = 0.5f;
    // Growth is relative to the present scale: a sprite at 0.5 ends at 0.8. The star callback runs
    // first, while the sprite is still there.
    IntervalAction* const end =
        Sequence::create({callback(&AnimationCallback::sparkle, star),
                          Parallel::create({engine::ScaleTo::create(seconds, flight.sprite->getScaleX() * 1.6f,
                                                                    flight.sprite->getScaleY() * 1.6f),
                                            FadeToEx::create(seconds, 0)}),
                          removal()});
    launch(flight, pauseBeforeFlight, nullptr, fly(flight, pathTo(flight.from, target, 1), 0.6f, 0.4f), end);
    // Runs beside the flight, so the caller's callback comes at the same time as the show
    // callback.
    if (shown)
        flight.sprite->runAction(Sequence::create({Delay::create(flight.show), shown}));
    return flight.sprite;
}

/// The property whose counter waits for a reward of that kind. What has none counts as clean tickets.
USER_PROPERTY_TYPE getProperty(const char* kind)
{
    // Matched before the table of rewards, and without regard to case.
    if (kind && !strcasecmp(kind, "neighbours_xp"))
        return kPropertyBuddyExp;
    // A missing kind is looked up as an empty name, so null never reaches the search.
    const RewardKind* const reward = findFlyingReward(kind ? kind : "");
    return reward && reward->counter != kPropertyInvaild ? reward->counter : kPropertyCleanTicket;
}

/// The texts that sparkle() knows, which outlive every flight.
const char* getStar(const char* name)
{
    // Returns the literal and not the caller's pointer, because the callback reads the text only
    // at the end of the flight, when the caller's buffer may be gone. Unknown names and null give
    // null.
    for (const char* const known : {"", "XP", "Coins", "RC", "OP", "GIFTBOX", "BARN"})
        if (name && !std::strcmp(name, known))
            return known;
    return nullptr;
}
}

Sprite* FX::moveToGoldIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                           float show, bool sound)
{
    return flyToHUD({sprite, {x, y}, startOpacity, endOpacity, delay, show}, &HUDLayer::getCoinPosition, kPropertyCoins,
                    HUDCounterCoins, sound);
}

Sprite* FX::moveToExpIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                          float show, bool sound)
{
    return flyToHUD({sprite, {x, y}, startOpacity, endOpacity, delay, show}, &HUDLayer::getExpPosition,
                    kPropertyExperience, HUDCounterExperience, sound);
}

Sprite* FX::moveToCharmIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                            float show, bool sound)
{
    return flyToHUD({sprite, {x, y}, startOpacity, endOpacity, delay, show}, &HUDLayer::getCharmPosition,
                    kPropertyExperience, HUDCounterCharm, sound);
}

Sprite* FX::moveToFriendXPIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                               float show, bool)
{
    HUDLayer* const hud = hudOnScreen();
    const engine::Node* const friendship = hud ? hud->getCloseReteNode() : nullptr;
    if (!friendship)
        return nullptr;
    // The middle of the node in world space. The sprite's position is set to it directly, so the
    // sprite's parent should use the same coordinates.
    const engine::Size& size = friendship->getContentSize();
    return flyToCounter({sprite, {x, y}, startOpacity, endOpacity, delay, show},
                        friendship->convertToWorldSpace({size.width / 2, size.height / 2}), 1,
                        arrival(kPropertyExperience, false, HUDCounterNone, HUDCounterNone));
}

Sprite* FX::moveToPosExpIcon(Sprite* sprite, const Point& target, float x, float y, float startOpacity,
                             float endOpacity, float delay, float show, bool pulse, bool sound, float duration)
{
    // The target comes from the caller, so this works without asking for the HUD. The hold isn't
    // announced, and pulse and sound are switched separately.
    return flyToCounter({sprite, {x, y}, startOpacity, endOpacity, delay, show}, target, duration,
                        arrival(kPropertyExperience, false, pulse ? HUDCounterExperience : HUDCounterNone,
                                sound ? HUDCounterExperience : HUDCounterNone));
}

Sprite* FX::moveToPosCharmIcon(Sprite* sprite, const Point& target, float x, float y, float startOpacity,
                               float endOpacity, float delay, float show, bool pulse, bool sound, float duration)
{
    return flyToCounter({sprite, {x, y}, startOpacity, endOpacity, delay, show}, target, duration,
                        arrival(kPropertyExperience, false, pulse ? HUDCounterCharm : HUDCounterNone,
                                sound ? HUDCounterCharm : HUDCounterNone));
}

Sprite* FX::moveToResortPoint(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                              float show)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return nullptr;
    // A little below the experience counter. No property is given, so the landing only makes the
    // counter pulse.
    return flyToCounter({sprite, {x, y}, startOpacity, endOpacity, delay, show},
                        hud->getExpPosition() - Point(0, graphics().adjustedScale(5)), 1,
                        arrival(kPropertyInvaild, false, HUDCounterExperience, HUDCounterNone));
}

Sprite* FX::moveToDp(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay, float show)
{
    return moveToResortPoint(sprite, x, y, startOpacity, endOpacity, delay, show);
}

Sprite* FX::moveToOPIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                         float show, const char* kind, bool sound)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return nullptr;
    const Flight flight{sprite, {x, y}, startOpacity, endOpacity, delay, show};
    const Point target = hud->getOPImagePosition();
    const Point way = target - flight.from;
    // The middle point is half of the way across but only a tenth of the way up: from (0, 0) to
    // (200, 400) it is (100, 40). The sprite stays low at first and climbs late.
    engine::SplineTo* const path =
        engine::SplineTo::create(0.8f, {flight.from, flight.from + Point(way.x / 2, way.y * 0.1f), target});
    // Two Arrivals: the first only plays a sound as the sprite sets off, and the second holds the
    // counter until it lands. The fade's 0.5 and 0.3 seconds match the path's 0.8.
    return launch(
        flight, pauseBeforeFlight, sound ? arrival(kPropertyInvaild, false, HUDCounterNone, HUDCounterGoods) : nullptr,
        fly(flight, path, 0.5f, 0.3f),
        Sequence::create(
            {arrival(getProperty(kind), true, HUDCounterNone, sound ? HUDCounterOP : HUDCounterNone), removal()}));
}

Sprite* FX::moveToRCIcon(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                         float show, const char* kind, bool sound)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return nullptr;
    // Only RC makes its counter pulse on arrival. Other kinds pass no extra callback.
    const bool isRC = kind && !std::strcmp(kind, "RC");
    return moveToRCIcon(sprite, x, y, startOpacity, endOpacity, delay, show, kind,
                        isRC ? arrival(kPropertyInvaild, false, HUDCounterRC, HUDCounterNone) : nullptr,
                        hud->getRCImagePosition(), sound);
}

Sprite* FX::moveToRCIcon(Sprite* sprite, float x, float y, float, float, float, float show, const char* kind,
                         CallFunction* arrived, const Point& target, bool sound)
{
    if (!sprite)
        return nullptr;
    USER_PROPERTY_TYPE property = kPropertyInvaild;
    if (kind && !std::strcmp(kind, "RC"))
        property = kPropertyRc;
    else if (kind && !std::strcmp(kind, "TC"))
        property = kPropertyTradeCurrency;
    // Doesn't go through launch(): the sprite sets off at once and keeps its opacity on the way.
    sprite->setPosition(x, y);
    sprite->runAction(Sequence::create({engine::Ease::create(pathTo({x, y}, target, 1), engine::Curve::Out, easingRate),
                                        arrival(property, true, HUDCounterNone, sound ? HUDCounterRC : HUDCounterNone),
                                        arrived, removal()}));
    sprite->runAction(Sequence::create({Delay::create(show), callback(&AnimationCallback::show)}));
    return sprite;
}

Sprite* FX::moveToBarn(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay, float show)
{
    HUDLayer* const hud = hudOnScreen();
    // Ends in a star and holds no counter, as does the flight to the gift box.
    return hud ? flyToStar({sprite, {x, y}, startOpacity, endOpacity, delay, show}, hud->getBarnPosition(false), "BARN",
                           nullptr)
               : nullptr;
}

Sprite* FX::moveToGiftBox(Sprite* sprite, float x, float y, float startOpacity, float endOpacity, float delay,
                          float show)
{
    HUDLayer* const hud = hudOnScreen();
    return hud ? flyToStar({sprite, {x, y}, startOpacity, endOpacity, delay, show}, hud->getGiftBoxPosition(),
                           "GIFTBOX", nullptr)
               : nullptr;
}

Sprite* FX::moveToAction(Sprite* sprite, const Point& from, const Point& to, float startOpacity, float endOpacity,
                         float delay, float show, CallFunction* shown, const char* data)
{
    // getStar() swaps the caller's text for a lasting one before it goes into the action.
    return flyToStar({sprite, from, startOpacity, endOpacity, delay, show}, to, getStar(data), shown);
}

Sprite* FX::moveUpAndDisappear(Sprite* sprite, float x, float y, float rise, float delay)
{
    // The sprite is used without a check, so it must not be null.
    sprite->setOpacity(0);
    sprite->setPosition(x, y);
    // Rises for 0.8 seconds: fully visible for the first 0.5, then fading for 0.3, so that both
    // end together.
    sprite->runAction(Sequence::create(
        {Delay::create(delay), FadeToEx::create(0, 255),
         Parallel::create({engine::MoveBy::create(0.8f, {0, rise}),
                           Sequence::create({FadeToEx::create(0.5f, 255), FadeToEx::create(0.3f, 0)})}),
         removal()}));
    return sprite;
}

void FX::moveDownAndDisappear(engine::Node* parent, Sprite* sprite, const Point& point, const char* text)
{
    // The height is a divisor below, so a sprite without one is refused.
    if (!parent || !sprite || sprite->getContentSize().height <= 0)
        return;
    // The effect runs on a copy that shows the same frame. The sprite passed in is neither moved
    // nor removed.
    auto* const copy = engine::autoreleased(new AutoRemoveSprite);
    copy->initWithFrame(sprite->getDisplayFrame());
    const engine::Size& size = copy->getContentSize();
    // Brings the copy to a height of 30 adjusted units, whatever the size of its frame.
    copy->setScale(graphics().adjustedScale(30) / size.height);
    copy->setPosition(point);
    parent->addChild(copy);
    if (text)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
        engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
        const engine::Size& letters = label->getContentSize();
        if (Sprite* const outline = createStrokeFx(label, 1, {0, 0, 0}, 255))
        {
            // createStrokeFx() placed the outline in the space of the label's parent. As a child
            // of the label it needs the label's own middle.
            outline->setPosition(letters.width / 2, letters.height / 2);
            // Behind the letters, and inside the label so that it scales with them. Without an
            // outline the label is shown plain.
            label->addChild(outline, -1);
        }
        // The copy's scale applies to its children too, so it is divided out to make the text 20
        // adjusted units high. With letters 10 high, a copy at 0.5 and no adjustment, the scale is
        // 20 / 10 / 0.5 = 4. The lower limit keeps an empty text from dividing by zero.
        label->setScale(graphics().adjustedScale(20) / std::max(letters.height, 1.0f) / copy->getScale());
        // Anchored at its left edge, so longer texts grow to the right and away from the picture.
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(size.width / 2 + graphics().adjustedX(16), size.height / 2);
        copy->addChild(label);
    }
    // The fade starts after 0.5 seconds and ends together with the fall.
    copy->runAction(
        Sequence::create({Parallel::create({engine::MoveBy::create(0.8f, {0, -graphics().adjustedY(60)}),
                                            Sequence::create({Delay::create(0.5f), FadeToEx::create(0.3f, 0)})}),
                          removal()}));
}

engine::Action* FX::jumpUp(float duration, float height)
{
    // Takes twice the duration and ends where it began, so it can be repeated without drifting.
    return Sequence::create(
        {engine::MoveBy::create(duration, {0, height}), engine::MoveBy::create(duration, {0, -height})});
}

void FX::addSparkle(engine::Node* parent, float x, float y)
{
    if (!parent)
        return;
    constexpr float seconds = 0.3f;
    Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("star_ani0.png");
    star->setPosition(x, y);
    // Picks left or right by chance. The star then drifts 16 to 64 sideways while it falls 16 to
    // 32.
    const float side = cgMath::Rand(0, 1) >= 0.5f ? -1.0f : 1.0f;
    const Point way(side * cgMath::Rand(16, 64), cgMath::Rand(-16, -32));
    star->runAction(Sequence::create({Parallel::create({engine::MoveBy::create(seconds, way),
                                                        engine::RotateBy::create(seconds, cgMath::Rand(120, 360)),
                                                        engine::FadeTo::create(seconds, 200)}),
                                      removal()}));
    parent->addChild(star);
}
