#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/EditBox.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Label;
class MenuItemSprite;
}

class PlayerData;

/// The page where the player finds another player by farm id, and sees the own one.
class CommunityNeighborsLayer : public CBaseLayer, public engine::has_slots, public engine::EditBoxDelegate
{
public:
    static CommunityNeighborsLayer* create();
    CommunityNeighborsLayer();
    ~CommunityNeighborsLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox* box) override;
    void editBoxTextChanged(engine::EditBox* box, const std::string& text) override;
    void editBoxReturn(engine::EditBox*) override {}

    /// Puts the device's text field where the page has moved.
    void refreshPos();
    /// Null when nobody was found.
    void gotSearchResult(PlayerData* player);
    void gotAddNeighborResponse(bool success);
    void onShared(bool success);

protected:
    void drawSearchCon();
    void drawFarmIdCon();
    void onMenuPressed(engine::Object* sender);
    void setBackgroundOpacityDown(float);

private:
    engine::MenuItemSprite* getButton(int tag) const;
    void setSearchEnabled(bool enabled);
    void search();

    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::EditBox> m_field;
};
