#pragma once

#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/MachineProductSelectorCell.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <vector>

/// In the game: a product of the open panel in which a machine's product is chosen.
inline MachineProductSelectorCell* findProduct(int product)
{
    return findVisible<MachineProductSelectorCell>(findVisible<MachineProductSelector>(),
                                                   [product](MachineProductSelectorCell& cell)
                                                   { return cell.getProductId() == product; });
}

/// Slides it into the frame.
inline void chooseProduct(Player& player, int product)
{
    constexpr auto findWay = [](int wanted)
    {
        engine::Node* const list = findVisible<engine::TableView>(findVisible<MachineProductSelector>())->getParent();
        const engine::Point frame = Hands::find(*list).value();
        return std::vector{Hands::find(*findProduct(wanted)).value(), frame, frame}; // without momentum
    };
    player.drag(player.ask(findWay, product));
    player.pass(std::chrono::seconds(1));
}
