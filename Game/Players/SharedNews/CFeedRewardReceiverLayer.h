/*
 * Declares the reward panel, which takes over the sharing panel and changes its texts, its mask,
 * how it closes and its confirm button.
 */
#pragma once

#include "Game/Players/SharedNews/CFeedRewardLayer.h"

/// Shows the reward for opening a friend's feed.
class CFeedRewardReceiverLayer : public CFeedRewardLayer
{
public:
    static CFeedRewardReceiverLayer* create();
    CFeedRewardReceiverLayer();
    bool init() override;

    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

protected:
    void onMenuItemOk(engine::Object* sender);
};
