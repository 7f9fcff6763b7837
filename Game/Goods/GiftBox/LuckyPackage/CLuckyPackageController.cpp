/*
 * Keeps a list of rewards for a lucky package and opens it to scripts. Rewards are appended until
 * the list is cleared, and reading hands out a copy without emptying it, so a new package needs a
 * clear first.
 */
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Widget/IconData.h"
#include "Game/UI/Widget/IconNodeUtil.h"

void CLuckyPackageController::clearLuckyPackageData()
{
    m_rewards.clear();
}

void CLuckyPackageController::addLuckyPackage(rewardItem& reward)
{
    m_rewards.push_back(reward);
}

// An item is stored under its id as text, so id 1234 with count 2 becomes {"1234", 2}. Other types
// are stored under their type name. Null is ignored.
void CLuckyPackageController::addLuckyPackage(IconData* reward)
{
    if (reward)
        m_rewards.push_back(
            {reward->type == IconType_Item ? std::to_string(reward->id) : IconNodeUtil::getTypeName(reward->type),
             reward->count});
}

void CLuckyPackageController::getLuckyPackageReward(std::vector<rewardItem>& rewards)
{
    rewards = m_rewards;
}

static const auto rewardBinding = engine::ScriptClass<rewardItem>("Game", "rewardItem")
                                      .constructor()
                                      .field("item_type_", &rewardItem::item_type_)
                                      .field("item_num_", &rewardItem::item_num_);

static const auto controllerBinding =
    engine::ScriptClass<CLuckyPackageController>("Game", "CLuckyPackageController")
        .method("clearLuckyPackageData", &CLuckyPackageController::clearLuckyPackageData)
        .method("addLuckyPackage", engine::overload<rewardItem&>(&CLuckyPackageController::addLuckyPackage))
        .method("addLuckyPackage", engine::overload<IconData*>(&CLuckyPackageController::addLuckyPackage))
        .method("getLuckyPackageReward",
                [](CLuckyPackageController& controller)
                {
                    // Scripts get the list as a return value in place of the C++ out-parameter.
                    std::vector<rewardItem> rewards;
                    controller.getLuckyPackageReward(rewards);
                    return rewards;
                });
