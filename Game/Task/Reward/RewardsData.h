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

/// What a reward can hold, in the order in which it is shown.
inline constexpr const char* rewardKeys[] = {"op",
                                             "reward_points",
                                             "gas",
                                             "coins",
                                             "experience",
                                             "develop_points",
                                             "nor_fertilizer",
                                             "sup_fertilizer",
                                             "nor_kett",
                                             "sup_kett",
                                             "green_token",
                                             "yellow_token",
                                             "blue_token",
                                             "purple_token",
                                             "power",
                                             "nor_saw",
                                             "sup_saw"};

/// What a finished story or achievement pays.
class RewardsData : public DataBase
{
public:
    explicit RewardsData(int capacity = -1);

    int getCoins() const;
    void setCoins(int coins);
    int getExperience() const;
    void setExperience(int experience);
    int getOP() const;
    void setOP(int op);
    /// The premium currency.
    int getRewardPoints() const;
    void setRewardPoints(int points);
    int getOrderPoints() const;
    void setOrderPoints(int points);
    int getGas() const;
    void setGas(int gas);
    int getPower() const;
    void setPower(int power);
    int getFertilizer() const;
    int getSuperFertilizer() const;
    int getWateringCan() const;
    int getSuperWateringCan() const;
    int getGreenMystoken() const;
    int getYellowMystoken() const;
    int getBlueMystoken() const;
    int getPurpleMystoken() const;
    int getNormalSaw() const;
    int getSuperSaw() const;
    int getDevelopPoint() const;
    int getEssence() const;
    int getFluid() const;
    int getCleanTicket() const;
    const char* getDescription() const;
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
