/*
 * Checks the lookup between shop type numbers and names both ways, with an empty string or -1 for
 * what is unknown.
 */
#include "Game/Store/ShopConfigImp.h"

#include <gtest/gtest.h>

TEST(ShopConfigImp, KnowsItsClassesByNumberAndName)
{
    EXPECT_EQ(ShopConfigImp::getShopTypeName(0), "store_limit");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(15), "Special");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(16), "");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(-1), "");
    EXPECT_EQ(ShopConfigImp::getShopTypeIndex("Special"), 15);
    // Case counts, so a small s finds nothing.
    EXPECT_EQ(ShopConfigImp::getShopTypeIndex("special"), -1);
}
