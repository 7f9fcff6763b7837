#pragma once

#include "Engine/Render/Sprite.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/MachineProductSelectorCell.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <vector>

/// A classic machine.
inline constexpr int popcornStand = 2120;

/// The icon of the product that it makes. A tap there offers the others.
inline engine::Point getPlaceOfChoice(Player& player)
{
    return player.ask(
        []
        {
            auto* const stand = static_cast<MakerUI*>(mapOnScreen()->getSpecifiedIndexObjects(0, popcornStand));
            engine::Sprite* const icon = stand->getMachineInputs().front()->getMaterialImage();
            return Hands::toSurface(icon->convertToWorldSpaceAR({})).value_or(engine::Point());
        });
}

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
