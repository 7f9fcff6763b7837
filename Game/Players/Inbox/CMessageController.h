#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}

class AnnoucementData;
struct SysMsgData;

/// What the inbox keeps while the game runs: states of system messages, accepted gifts that wait to be sent, settings
/// and announcements.
class CMessageController
{
public:
    /// What was done with a system message on this device.
    struct sysMsgStatus
    {
        bool isReaded = false;
        bool isGet = false;
        bool isRemoved = false;
    };

    CMessageController();
    virtual ~CMessageController();

    virtual bool getWillBatchAndSyncOnAcceptGift() const { return m_willBatchAndSyncOnAcceptGift; }
    virtual void setWillBatchAndSyncOnAcceptGift(bool batch) { m_willBatchAndSyncOnAcceptGift = batch; }
    virtual int getBatchAcceptCount() const { return m_batchAcceptCount; }
    virtual void setBatchAcceptCount(int count) { m_batchAcceptCount = count; }
    virtual int getTotalAcceptCountLimit() const { return m_totalAcceptCountLimit; }
    virtual void setTotalAcceptCountLimit(int count) { m_totalAcceptCountLimit = count; }
    virtual bool getIsSendingBatchRequest() const { return m_isSendingBatchRequest; }
    virtual void setIsSendingBatchRequest(bool sending) { m_isSendingBatchRequest = sending; }
    virtual bool getEnableAcceptAll() const { return m_enableAcceptAll; }
    virtual void setEnableAcceptAll(bool enabled) { m_enableAcceptAll = enabled; }
    virtual const std::string& getAnnoucementHistoryUrl() const { return m_annoucementHistoryUrl; }
    virtual void setAnnoucementHistoryUrl(const std::string& url) { m_annoucementHistoryUrl = url; }

    void reset();
    /// Forgets the accepted gifts that wait.
    void clearCache();
    void parse(Zentik::IDataObject* section);

    bool isSystemMessageReaded(const std::string& id) const;
    bool isSystemMessageGet(const std::string& id) const;
    bool isSystemMessageRemoved(const std::string& id) const;
    void requestReadSystemMessage(SysMsgData* message);
    /// True when the caller has to credit what the message brings.
    bool requestGetSystemGift(SysMsgData* message);
    /// Gives the player one of a message's rewards. A negative count takes back as much as is left.
    static void creditSystemGift(const std::string& key, int count);
    /// A gift that the server has refused goes back into its message.
    void onSystemGiftAnswered(const std::string& id, bool isRefused);
    void requestRemoveSystemGift(SysMsgData* message);
    /// Another player may get messages with the same ids.
    void forgetSystemMessages();
    /// New portraits are a matter of the third farm.
    static bool isShownOnThisFarm(const SysMsgData& message);
    /// The number of unread system messages.
    int hasUnReadMessage();
    void onFinishSurvey(const char* surveyId);

    /// True when a batch went out.
    bool checkToSendAcceptGiftRequests(const std::vector<std::string>& requestIds, int itemId);
    void sendAcceptGiftRequests(const std::vector<std::string>& requestIds, int itemId);
    /// False when nothing waits.
    bool sendAcceptGiftRequests();
    /// Credits what the server has accepted of the gifts that were sent. False when it refused; then they go on
    /// waiting.
    bool onAcceptsGifts(Zentik::IDataObject* reply, const std::vector<std::string>& sentIds);
    void parseForAcceptAll(Zentik::IDataObject* reply);
    void addGiftLog(int itemId, int count);
    const std::map<int, int>& getGiftLogMap() const { return m_giftLogMap; }
    void clearGiftLogMap() { m_giftLogMap.clear(); }

    void addAnnoucementData(AnnoucementData* data);
    void clearAnnoucementData();
    int getAnnouceDataCount() const;
    /// Null outside the list.
    AnnoucementData* getAnnouceDataAtIdx(int index) const;

private:
    /// Null when nothing was done with the message.
    const sysMsgStatus* findStatus(const std::string& id) const;
    void wait(const std::vector<std::string>& requestIds, int itemId);

    bool m_willBatchAndSyncOnAcceptGift = true;
    int m_batchAcceptCount = 5;
    int m_totalAcceptCountLimit = 100;
    bool m_isSendingBatchRequest = false;
    bool m_enableAcceptAll = true;
    std::string m_annoucementHistoryUrl;
    std::map<std::string, sysMsgStatus> m_sysMsgStatusMap;
    engine::Ref<engine::Array> m_annoucementDataList;
    int m_acceptCallCount = 0;                       ///< since the last answer
    std::map<int, int> m_giftLogMap;                 ///< count by item
    std::map<std::string, int> m_pendingAcceptGifts; ///< item by request
    /// What messages gave whose requests aren't answered yet, by their ids.
    std::map<std::string, std::map<std::string, int32_t>> m_claimedGifts;
};
