/*
 * Checks that makeNineSlice still gives a sprite when its picture is missing or its name is empty.
 */
#include "Game/UI/Widget/Pieces.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

TEST(Pieces, AMissingPictureIsReplacedAlsoWhereItStretches)
{
    const GameServices services;
    const Stage stage;
    ASSERT_TRUE(makeNineSlice("none.png", {1, 1, 2, 2}));
    EXPECT_TRUE(makeNineSlice(""));
}
