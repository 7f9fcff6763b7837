/*
 * Turns a sofa of three tiles by one through its four directions without starting the game. In
 * each direction it compares the stored direction, the width and the node on which a visitor sits.
 */
#include "Game/Objects/Decoration/Furniture.h"

#include "Game/Common/StoreData.h"
#include "Game/Objects/AreaData.h"

#include <gtest/gtest.h>

TEST(Furniture, TurnsThroughFourDirectionsAndSeatsBySide)
{
    const auto item = engine::Ref<StoreData>::adopt(new StoreData(0));
    item->setId(2132);
    // Both flags are set before the record and the sofa are made from the item.
    item->setBoolValue("flipable", true);
    item->setBoolValue("is_four_direction", true);
    const auto record = engine::Ref<AreaData>::adopt(new AreaData(item));
    record->setSizeX(3);
    record->setSizeY(1);
    const auto sofa = engine::Ref<Furniture>::adopt(new Furniture(record));
    const auto front = engine::Ref<engine::Node>::adopt(new engine::Node);
    const auto back = engine::Ref<engine::Node>::adopt(new engine::Node);
    // The nodes are handed over by name, the way a loaded layout would do it, so no layout file is
    // needed.
    sofa->onAssignCCBMemberVariable(sofa, "sitNode_f0", front);
    sofa->onAssignCCBMemberVariable(sofa, "sitNode_b0", back);

    // Directions 0 and 1 use the front seat, 2 and 3 the back one. The width goes 3, 1, 3, 1, as a
    // quarter turn swaps the sides.
    const engine::Node* const seats[] = {front, front, back, back};
    for (int direction = 0; direction < 4; ++direction)
    {
        EXPECT_EQ(record->getFlipped(), direction);
        EXPECT_EQ(record->getSizeX(), direction % 2 == 0 ? 3 : 1);
        EXPECT_EQ(sofa->getNpcSitNode(), seats[direction]);
        sofa->rotateObject();
    }
    // The fourth turn leads from 3 back to 0 and restores the width.
    EXPECT_EQ(record->getFlipped(), 0);
    EXPECT_EQ(record->getSizeX(), 3);
}
