/*
 * Declares the receiver's variant of the share layer, which takes its base's texts and life cycle
 * but has its own creation, menu handlers and confirm action.
 */
#pragma once

#include "Game/FeedReward/CFeedRewardLayer.h"

/// Shows the reward for opening a friend's feed.
class CFeedRewardReceiverLayer : public CFeedRewardLayer
{
public:
    static CFeedRewardReceiverLayer* create();
    CFeedRewardReceiverLayer();
    bool init() override;

    // Replaces the base's resolver for objects of this class: a name that the base would resolve
    // is found only if this override forwards to it.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

protected:
    void onMenuItemOk(engine::Object* sender);
    void setMenuPriority(float);
};
