#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

IFeatureLevelupCallback::IFeatureLevelupCallback()
{
    mLevelUpCallBackVec->push_back(this);
}

IFeatureLevelupCallback::~IFeatureLevelupCallback()
{
    std::vector<IFeatureLevelupCallback*>& all = *mLevelUpCallBackVec;
    const auto mine = std::find(all.begin(), all.end(), this);
    if (mine != all.end())
        all.erase(mine);
}

void IFeatureLevelupCallback::tellPanel(int itemId, int count)
{
    getApp()->getEventCenter()->sigUseGiftToGear(std::to_string(itemId), count, 0, 0, 0);
}
