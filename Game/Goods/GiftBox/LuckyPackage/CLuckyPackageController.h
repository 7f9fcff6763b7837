#pragma once

#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"

#include <vector>

class IconData;

/// Holds the rewards that the next lucky package shows.
class CLuckyPackageController
{
public:
    void clearLuckyPackageData();
    void addLuckyPackage(rewardItem& reward);
    void addLuckyPackage(IconData* reward);
    void getLuckyPackageReward(std::vector<rewardItem>& rewards);

private:
    std::vector<rewardItem> m_rewards;
};
