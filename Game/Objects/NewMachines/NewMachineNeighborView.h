#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Objects/IAreaBaseAnimInterface.h"

#include <string>

/// The still picture of a machine on another player's farm.
class NewMachineNeighborView : public engine::Node, public IAreaBaseAnimInterface
{
public:
    NewMachineNeighborView(int itemId, const std::string& theme) : m_itemId(itemId), m_theme(theme) {}
    /// False without the picture.
    bool init() override;

    void playMoveUpAnimation() override {}
    void playMoveDownAnimation() override {}

private:
    const int m_itemId;
    const std::string m_theme;
};
