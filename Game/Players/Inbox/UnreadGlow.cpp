/*
 * Loads a glow layout, starts its animation and hangs it on a badge, where its tag marks it as
 * already there.
 */
#include "Game/Players/Inbox/UnreadGlow.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/GameApplication.h"

void addUnreadGlow(engine::Node* badge, const engine::Point& position)
{
    // A later call with another position leaves the glow where the first call put it.
    if (!badge || badge->childByTag(unreadGlowTag))
        return;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const glow = getApp()->getLayoutManager()->loadCCBILayout("messageBox_Fx.ccbi", badge, &animations);
    if (!glow)
        return;
    if (animations)
        animations->runAnimationsForSequenceNamed("Fx");
    glow->setPosition(position);
    badge->addChild(glow, BIGGER_ZORDER, unreadGlowTag);
}
