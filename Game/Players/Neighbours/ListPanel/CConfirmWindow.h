#pragma once

#include "Game/UI/Panel/QMLayer.h"

class PlayerData;

/// A window that confirms a friend request or a first close-friend level.
class CConfirmWindow : public Zentik::QMLayer
{
public:
    static constexpr const char* s_sLayerKey = "CConfirmWindow";

    static CConfirmWindow* create();
    CConfirmWindow();

    /// 1 is the friend request, 2 the first level.
    void initialize(PlayerData* player, int confirmType);
    void closeWindow();

    void onEnter() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    bool initPanel() override;
    bool initMenu() override;
    void onMenuPressed(engine::Object* sender);

private:
    engine::Weak<engine::Node> m_content;
};
