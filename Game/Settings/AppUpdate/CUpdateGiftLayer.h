#pragma once

#include "Game/Progress/Levels/CLevelPreviewLayer.h"

/// The panel in which the player claims the gift for updating.
class CUpdateGiftLayer : public CLevelPreviewLayer
{
public:
    static CUpdateGiftLayer* create();

    void close() override;
    bool respondToBackBtn() override;
    bool initConfig() override;
    std::string getTitleString() override;
    std::string getTipString() override;
    std::string getDescString() override;
    void initBtn() override;
    void initContent() override;
    void menuCall(engine::Object* sender) override;
    bool checkFlyToGiftBox() override;
    void closePanel() override;
    engine::Point getFlyPosition() override;

protected:
    void requestReward();
    void receiveGift();

private:
    engine::Point m_flyPosition; ///< in the HUD, once there is something to fly
};
