#pragma once

#include "Game/UI/Animation/CollectRewardData.h"
#include "Library/Util/CSingleton.h"

#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// Keeps and pays the rewards of a player who came back.
class WelcomeBackController : public Zentik::CSingleton<WelcomeBackController>
{
public:
    virtual ~WelcomeBackController() = default;

    /// Names the grant for the server. Empty for none.
    virtual const std::string& getRewardIndex() const { return m_rewardIndex; }
    virtual void setRewardIndex(const std::string& index) { m_rewardIndex = index; }

    void parse(Zentik::IDataObject* section);
    bool hasReward() const { return !m_rewardIndex.empty() && !m_rewardList.empty(); }
    const std::vector<CollectRewardData>& getRewardList() const { return m_rewardList; }
    void collectReward();

private:
    std::string m_rewardIndex;
    std::vector<CollectRewardData> m_rewardList;
};
