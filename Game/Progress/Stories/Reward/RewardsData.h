#pragma once

#include "Framework/DataBase.h"

#include <map>
#include <memory>
#include <string>

namespace engine
{
class Node;
}

class RewardIconNode;
struct RewardKind;

/// What a finished story or achievement pays.
class RewardsData : public DataBase
{
public:
    using DataBase::DataBase;

    /// How much of a kind it holds, by whichever of the kind's names.
    int getAmount(const RewardKind& kind) const;

    int getCoins() const { return getIntValue("coins"); }
    void setCoins(int coins) { setIntValue("coins", coins); }
    int getExperience() const { return getIntValue("experience"); }
    void setExperience(int experience) { setIntValue("experience", experience); }
    int getOP() const { return getIntValue("op"); }
    void setOP(int op) { setIntValue("op", op); }
    /// The premium currency. Some rewards name it "RC" instead: getAmount() knows both.
    int getRewardPoints() const { return getIntValue("reward_points"); }
    void setRewardPoints(int points) { setIntValue("reward_points", points); }
    int getOrderPoints() const { return getIntValue("order_points"); }
    void setOrderPoints(int points) { setIntValue("order_points", points); }
    int getGas() const { return getIntValue("gas"); }
    void setGas(int gas) { setIntValue("gas", gas); }
    int getPower() const { return getIntValue("power"); }
    void setPower(int power) { setIntValue("power", power); }
    int getFertilizer() const { return getIntValue("nor_fertilizer"); }
    int getSuperFertilizer() const { return getIntValue("sup_fertilizer"); }
    int getWateringCan() const { return getIntValue("nor_kett"); }
    int getSuperWateringCan() const { return getIntValue("sup_kett"); }
    int getGreenMystoken() const { return getIntValue("green_token"); }
    int getYellowMystoken() const { return getIntValue("yellow_token"); }
    int getBlueMystoken() const { return getIntValue("blue_token"); }
    int getPurpleMystoken() const { return getIntValue("purple_token"); }
    int getNormalSaw() const { return getIntValue("nor_saw"); }
    int getSuperSaw() const { return getIntValue("sup_saw"); }
    int getDevelopPoint() const
    {
        const int points = getIntValue("develop_points");
        return points > 0 ? points : getIntValue("dp");
    }
    int getEssence() const { return getIntValue("essence"); }
    int getFluid() const { return getIntValue("fluid"); }
    int getCleanTicket() const { return getIntValue("clean_ticket"); }
    const char* getDescription() const { return getStringValue("describe"); }
    /// Whether the player is offered to share it.
    bool getWillShare() const;

    /// Counts by item id, read once.
    const std::map<int, int>& getItems();
    /// The first item alone. Returns its count, 0 without one.
    int getItemsId(int& id, int& count) const;

    /// Pays all of it to the player.
    void addRewards();
    /// Both keep nothing.
    void pushRewarIcon(RewardIconNode*) {}
    void pushCountLable(engine::Node*) {}

private:
    std::unique_ptr<std::map<int, int>> m_items;
};

/// Reads "id:count". Whether both are above 0.
bool parseItems(const char* text, int& id, int& count);
/// Adds what the reward holds by name, items by id.
void getAllRewardFromData(RewardsData* rewards, std::map<std::string, int>& out);
