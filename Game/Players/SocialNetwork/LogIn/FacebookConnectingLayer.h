#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Menu;
}

/// Shows while a log-in to the social network or a share runs.
class FacebookConnectingLayer : public CBaseLayer, public engine::has_slots
{
public:
    static FacebookConnectingLayer* create();
    FacebookConnectingLayer();
    ~FacebookConnectingLayer() override;
    bool init() override;

    void onEnter() override;

    void hideCloseButton();
    void showCloseButton();
    /// The log-in has ended.
    void updateContent(bool success);

protected:
    void onMenuPressed(engine::Object* sender);

private:
    engine::Node* getButton(int tag) const;

    engine::Weak<engine::Menu> m_menu;
};
