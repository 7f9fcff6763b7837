/*
 * Feeds level-up rules and progress to a context as JSON and takes it from level to level, by
 * handing in materials or by paying to skip conditions. Materials go in through the context's
 * dummy area, which acts as the object being upgraded, while Feature plays the owner that judges
 * other conditions and is told of each new level. The callback is set before any data is parsed.
 */
#include "Game/Objects/Upgrade/CLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <gtest/gtest.h>

namespace
{
// An owner with switches for its answers, which counts level-ups and logs payments as text.
struct Feature : IFeatureLevelupCallback
{
    void onLevelup() override { ++levelups; }
    std::string getIconName() const override { return ""; }
    std::string getName(bool) const override { return "Market"; }
    std::string getLevelupTitle() const override { return ""; }
    bool isFeatureUnlocked() const override { return isUnlocked; }
    bool checkCondReached(UpgradeCond*) override { return isMet; }

    // The inherited skipEventByRc() is called on the feature, so it needs this way to the context.
    CLevelupContext* getPaidContext() const override { return context; }
    void savePayment(const LevelupPayment& payment) override
    {
        saved += std::string(payment.kind) + " " + payment.item + " " + std::to_string(payment.count) + ";";
    }

    CLevelupContext* context = nullptr;
    std::string saved;
    int levelups = 0;
    bool isUnlocked = true;
    bool isMet = false;
};

// The tree is reached through the reader, so the caller keeps the reader alive while the tree is
// in use.
Zentik::IDataObject* parse(Zentik::CJSONReader& reader, const std::string& json)
{
    EXPECT_TRUE(reader.parse(json.data(), json.size()));
    return reader.getRootDataObject();
}
}

TEST(CLevelupContext, LeadsFromLevelToLevel)
{
    Feature market;
    Zentik::CJSONReader reader;
    const auto context = engine::Ref<CLevelupContext>::adopt(new CLevelupContext);
    context->setFeatureLevelupCallback(&market);
    // Keys are the levels to reach. The value for 4 is no set of conditions, so level 3 is the
    // highest.
    context->parseLevelupConfig(parse(reader, R"({"2": {"8": 5, "9": 1}, "3": {"8": 2, "0": 1}, "4": 7})"));
    context->parseLevelupData(parse(reader, R"({"8": 4})"));
    EXPECT_EQ(context->getMaxLevel(), 3);
    EXPECT_EQ(context->itemConsumedInLevelUp(8), 4);
    EXPECT_FALSE(context->checkWillLevelup()) << "nothing shows it yet";

    CLevelupDummyAreaBase* const gear = context->getDummyAreaBase();
    // Of the 5 required 4 are there, so one more is accepted, and none while the feature is
    // locked.
    EXPECT_EQ(gear->canUseMaterial(8), 1);
    market.isUnlocked = false;
    EXPECT_EQ(gear->canUseMaterial(8), 0);
    market.isUnlocked = true;
    // Three are offered where one is missing, yet the amount consumed is 5 after the level-up and
    // not 7.
    gear->useMaterial(8, 3);
    EXPECT_EQ(gear->canUseMaterial(8), 0);
    EXPECT_FALSE(context->checkWillLevelup());
    gear->useMaterial(9, 1);
    EXPECT_TRUE(context->checkWillLevelup());

    context->levelup();
    EXPECT_EQ(market.levelups, 1);
    EXPECT_EQ(context->itemConsumedInLevelUp(8), 5);
    gear->useMaterial(8, 2);
    EXPECT_FALSE(context->checkWillLevelup()) << "the rest is for the feature to judge";
    market.isMet = true;
    EXPECT_TRUE(context->checkWillLevelup());
    context->levelup();
    EXPECT_FALSE(context->canLevelup());
    EXPECT_EQ(gear->m_areaData->getUpgradeLevel(), 3);
    // At the last level no progress is left over.
    EXPECT_EQ(context->getLevelupData()->count(), 0);

    context->clear();
    // Clearing returns to level 1 and drops the rules, so there is nothing to rise to.
    EXPECT_EQ(context->getCurrentLevel(), 1);
    EXPECT_FALSE(context->canLevelup());
}

TEST(CLevelupContext, AnyFeatureLetsThePlayerSkipWhatIsMissing)
{
    GlobalData::instance()->getPlayerData()->setLevel(7);
    Feature market;
    Zentik::CJSONReader reader;
    const auto context = engine::Ref<CLevelupContext>::adopt(new CLevelupContext);
    market.context = context;
    context->setFeatureLevelupCallback(&market);
    // A condition may be a plain number or an object that adds a price for skipping.
    context->parseLevelupConfig(parse(
        reader,
        R"({"2": {"level": {"qty": 9, "rp_price": 4}, "coins": {"qty": 50, "rp_price": 1}}, "3": {"level": 12}})"));
    const AreaData& record = *context->getDummyAreaBase()->m_areaData;
    context->updateObtainedInfo();
    EXPECT_EQ(record.getCurrObtainedMaterialCount("level"), 7);

    // Level 7 plus the 2 paid for gives the 9 required. The count must hold when it is taken anew
    // from the player.
    EXPECT_TRUE(market.skipEventByRc("level", 2));
    context->updateObtainedInfo();
    EXPECT_EQ(record.getCurrObtainedMaterialCount("level"), 9) << "the player has paid for it";
    EXPECT_TRUE(market.skipEventByRc("coins", 50));
    EXPECT_EQ(market.saved, "spend_rc level 2;spend_rc coins 50;");
    // Paying for the coins met the last condition, so the level rose within that call.
    EXPECT_EQ(context->getCurrentLevel(), 2);
    EXPECT_EQ(market.levelups, 1);
    context->updateObtainedInfo();
    EXPECT_EQ(record.getCurrObtainedMaterialCount("level"), 7) << "of the next one nothing is paid";
}
