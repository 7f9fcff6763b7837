#pragma once

#include "Game/UI/Panel/PromptLayer.h"

#include <string>

class CFeedRewardConfig;
class CFeedRewardController;

/// Asks the player to share something.
class CFeedRewardLayer : public PromptLayer
{
public:
    CFeedRewardLayer();
    ~CFeedRewardLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

    /// The parameter goes into the text, where that has a place for it, and tells what the news is about.
    void setFeedRewardConfig(const CFeedRewardConfig* config, const char* parameter);
    void rewardFlyToGiftBox();

protected:
    static CFeedRewardController* controller();
    void leave() override;
    void onMenuItemShare(engine::Object* sender);
    void initTitle();
    void initDescription();
    void initConfirmLabel();

    std::string m_title;
    std::string m_description;
    std::string m_confirmText;
};
