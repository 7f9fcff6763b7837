#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Objects/IAreaBaseAnimInterface.h"

/// The still picture of a machine under construction.
class NewMachineIncompleteView : public engine::Node, public IAreaBaseAnimInterface
{
public:
    explicit NewMachineIncompleteView(int itemId) : m_itemId(itemId) {}
    /// False without the picture.
    bool init() override;

    void playMoveUpAnimation() override {}
    void playMoveDownAnimation() override {}

private:
    const int m_itemId;
};
