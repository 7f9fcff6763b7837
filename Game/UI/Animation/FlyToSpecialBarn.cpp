/*
 * Sends a node to one of two special barns with the flight of the base class, while the barn's
 * icon on the HUD fades in and out beside it.
 */
#include "Game/UI/Animation/FlyToSpecialBarn.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Render/Sprite.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"

FlyToSpecialBarn::FlyToSpecialBarn(const engine::Point& point, SpecialBarnType type) : FlyExplosion(point), m_type(type)
{
}

engine::Sprite* FlyToSpecialBarn::getTargetSprite() const
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return nullptr;
    return m_type == RareSeedsBarn ? hud->getRareSeedsBarnSprite() : hud->getSpecialBarnSprite();
}

void FlyToSpecialBarn::fly(engine::Node* node, engine::CallFunction* arrived)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud || !node)
        return;
    // It comes just before the flight ends, and goes soon after.
    if (engine::Sprite* const icon = getTargetSprite())
    {
        // An earlier flight may still be fading the same icon, and its actions would mix with
        // these. The icon is there after 1.3 s, the flight ends after 1.4 s at a time ratio of 1,
        // and the icon starts to go at 1.9 s.
        icon->stopAllActions();
        icon->runAction(engine::Sequence::create({engine::Delay::create(1.2f), engine::FadeIn::create(0.1f),
                                                  engine::Delay::create(0.6f), engine::FadeOut::create(0.1f)}));
    }
    // Size 1 skips the fitting to an icon that fly2() does.
    launch(node, m_type == RareSeedsBarn ? hud->getRareSeedsBarnPosition() : hud->getSpecialBarnPosition(), arrived,
           false, 1);
}
