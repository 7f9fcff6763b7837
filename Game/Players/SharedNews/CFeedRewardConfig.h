#pragma once

#include <string>
#include <vector>

/// An item that a feed pays.
struct FeedRewardReward
{
    std::string storeId;
    int quantity = 0;
};

/// An event that a feed can be about. Included ids count before excluded ones; without either, all do.
struct FeedRewardTrigger
{
    std::string type;
    std::vector<std::string> excludeIds;
    std::vector<std::string> includeIds;
};

/// One kind of feed: its events, its pictures and texts, and what it pays both players.
class CFeedRewardConfig
{
public:
    virtual ~CFeedRewardConfig() = default;

    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    void addFeedImgUrl(const std::string& url) { m_feedImgUrls.push_back(url); }
    /// Empty when there is none.
    std::string getRandomFeedImgUrl() const;
    FeedRewardReward getSenderReward() const { return m_senderReward; }
    void setSenderReward(const std::string& storeId, int quantity) { m_senderReward = {storeId, quantity}; }
    FeedRewardReward getReceiverReward() const { return m_receiverReward; }
    void setReceiverReward(const std::string& storeId, int quantity) { m_receiverReward = {storeId, quantity}; }
    void addTrigger(const std::string& type, const std::vector<std::string>& excludeIds,
                    const std::vector<std::string>& includeIds)
    {
        m_triggers.push_back({type, excludeIds, includeIds});
    }
    /// That of the first trigger.
    std::string getEventType() const { return m_triggers.empty() ? "" : m_triggers.front().type; }
    bool isTriggerPulled(const std::string& type, const std::string& id) const;
    const std::string& getTrackingEvent() const { return m_trackingEvent; }
    void setTrackingEvent(const std::string& event) { m_trackingEvent = event; }
    /// The key of a text.
    const std::string& getShareDesc() const { return m_shareDesc; }
    void setShareDesc(const std::string& key) { m_shareDesc = key; }
    int getCollectAmount() const { return m_collectAmount; }
    void setCollectAmount(int amount) { m_collectAmount = amount; }

private:
    int m_id = 0;
    std::vector<std::string> m_feedImgUrls;
    FeedRewardReward m_senderReward;
    FeedRewardReward m_receiverReward;
    std::vector<FeedRewardTrigger> m_triggers;
    std::string m_trackingEvent;
    std::string m_shareDesc;
    int m_collectAmount = 0;
};
