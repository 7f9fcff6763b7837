#pragma once

#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// Panel that shows a coming level's reward or new feature. Other panels replace its steps.
class CLevelPreviewLayer : public CBaseLayer
{
public:
    /// Null when there is nothing to show.
    static CLevelPreviewLayer* create();

    CLevelPreviewLayer();
    ~CLevelPreviewLayer() override;
    bool init() override;
    void onEnter() override;
    bool respondToBackBtn() override;

    virtual bool initConfig();
    virtual std::string getTitleString();
    virtual std::string getTipString();
    virtual std::string getDescString();
    virtual void initBtn();
    virtual void initContent();
    virtual void menuCall(engine::Object* sender);
    /// False also closes the preview: there is nothing to fly, or nowhere to fly to.
    virtual bool checkFlyToGiftBox();
    virtual void closePanel();
    /// In the HUD's space.
    virtual engine::Point getFlyPosition();

    void rewardFlyToGiftBox();

protected:
    /// It shows a moment after the panel.
    void addRewardPicture(const std::string& path);

    int m_previewLevel = 0;
    CLevelPreviewItem* m_previewItem = nullptr;
    engine::Weak<engine::Node> m_contentNode;
    engine::Weak<engine::Node> m_rewardSprite; ///< null for a feature

private:
    void addTitle();
    void addSubtitle();
    void addDescription();
    void showReward(float);

    CLevelPreviewItem m_item; ///< as it was when the panel opened
};
