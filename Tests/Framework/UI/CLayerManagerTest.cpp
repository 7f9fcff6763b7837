/*
 * Checks how CLayerManager hands out numbered tags for named layers and finds them again by name
 * or tag. Tags count up from 901, and a released one isn't given out again.
 */
#include "Framework/UI/CLayerManager.h"

#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

using Zentik::CLayerManager;

TEST(CLayerManager, GivesEachOpeningATagOfItsOwn)
{
    const Services services;
    CLayerManager layers;
    EXPECT_FALSE(layers.hasLayer());
    EXPECT_EQ(layers.findCurrentLayer(true), CLayerManager::noTag);
    EXPECT_EQ(layers.registerLayer("shop", true, {300, 200}), 901);
    EXPECT_EQ(layers.registerLayer("barn"), 902);
    EXPECT_EQ(layers.unregisterLayer("barn"), 902);
    EXPECT_EQ(layers.unregisterLayer("barn"), CLayerManager::noTag);
    EXPECT_EQ(layers.registerLayer("barn"), 903);

    // A second time: a new tag that belongs to nobody.
    EXPECT_EQ(layers.registerLayer("shop", true, {1, 1}), 904);
    EXPECT_EQ(layers.findLayerTag("shop"), 901);
    EXPECT_STREQ(layers.findLayerIdByTag(901), "shop");
    EXPECT_EQ(layers.findLayerIdByTag(904), nullptr);
    EXPECT_EQ(*layers.findCollisionSizeByTag(901), engine::Size(300, 200));
    EXPECT_EQ(layers.findCollisionSizeByTag(903), nullptr);

    // With false the layer stays in place; with true it's also removed, so 903 comes twice and
    // then 901, the layer opened before it.
    EXPECT_EQ(layers.findCurrentLayer(false), 903);
    EXPECT_EQ(layers.findCurrentLayer(true), 903);
    EXPECT_EQ(layers.findCurrentLayer(true), 901);
    EXPECT_FALSE(layers.hasLayer("shop"));
    EXPECT_EQ(layers.findCollisionSizeByTag(901), nullptr);
}
