#pragma once

#include "Game/FeedReward/CFeedRewardLayer.h"

/// Shows the reward for opening a friend's feed.
class CFeedRewardReceiverLayer : public CFeedRewardLayer
{
public:
    static CFeedRewardReceiverLayer* create();
    CFeedRewardReceiverLayer();
    ~CFeedRewardReceiverLayer() override;
    bool init() override;

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

protected:
    void onMenuItemOk(engine::Object* sender);
    void setMenuPriority(float);
};
