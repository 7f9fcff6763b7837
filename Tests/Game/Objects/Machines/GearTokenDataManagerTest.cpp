/*
 * Checks how the manager finds the token that unlocks a product of a machine, and that adding this
 * token turns the product from a locked one into a used one.
 */
#include "Game/Objects/Machines/GearTokenDataManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

namespace
{
using GearToken = Farm;
}

TEST_F(GearToken, UnlocksOneMoreProductOfAMachine)
{
    // The first entry is no number, so the search has to get past it to reach 4, which wins over
    // 1004 by its place in the list.
    for (const char* const id : {"gone", "4", "1004"})
        GlobalData::instance()->getStoreData(30)->get_all_additionTokens()->addObject(engine::String::create(id));
    GlobalData::instance()->getStoreData(4)->setIntValue("product_id", 50);
    GlobalData::instance()->getStoreData(1004)->setIntValue("product_id", 50);

    GearTokenDataManager tokens;
    int token = 0;
    EXPECT_TRUE(tokens.isAdditionProduct(30, 50, token));
    EXPECT_EQ(token, 4) << "the first of two that unlock the same";
    EXPECT_FALSE(tokens.isAdditionProduct(30, 51, token));
    EXPECT_FALSE(tokens.isAdditionProduct(31, 50, token));
    EXPECT_TRUE(tokens.isAdditionProductButNotUsed(30, 50));
    tokens.addToken(4);
    EXPECT_FALSE(tokens.isAdditionProductButNotUsed(30, 50));
}
