#pragma once

#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <string>

/// Rewards players who install a new version.
class CUpdateGiftController : public engine::Object, public CResourceZipDownloaderDelegate
{
public:
    // What the server says about the gift

    void setServerAppVersion(const std::string& version) { m_serverAppVersion = version; }
    const std::string& getGiftVersion() const { return m_giftVersion; }
    void setGiftVersion(const std::string& version) { m_giftVersion = version; }
    const std::string& getDescription() const { return m_description; }
    void setDescription(const std::string& description) { m_description = description; }
    /// "rc", "coins", "op", "gas", "power", or an item id.
    const std::string& getGiftType() const { return m_giftType; }
    void setGiftType(const std::string& type) { m_giftType = type; }
    int getRewardNumber() const { return m_rewardNumber; }
    void setRewardNumber(int count) { m_rewardNumber = count; }
    const std::string& getStoreID() const { return m_storeId; }
    void setStoreID(const std::string& id) { m_storeId = id; }

    /// The player has it already.
    bool isGetReward() const { return m_isClaimed; }
    void setGetReward(bool claimed) { m_isClaimed = claimed; }
    /// It can be offered. Only the version that it belongs to can.
    bool isEnable() const { return m_isEnabled; }
    void setEnable(bool enabled);
    /// The gift waits for the new version.
    bool needUpdate() const { return m_needUpdate; }
    void setNeedUpdate(bool check);
    /// What is said to a player who must update: the gift for it, if there is one.
    std::string announceUpdate();
    /// The player was told of it.
    void setUpdating(bool updating = true) { m_isUpdating = updating; }
    bool isUpdating() const { return m_isUpdating; }

    /// Whether the server has announced this version, and it is the one that runs.
    bool isVersionMatch(const std::string& version);
    /// This version is older than the gift's.
    bool checkVersion();
    /// Fetches the picture, and then shows the button.
    void startShowButton();
    std::string getCurrentPreviewContentImg();

    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

private:
    std::string m_serverAppVersion;
    std::string m_description;
    std::string m_giftType;
    std::string m_giftVersion;
    std::string m_storeId;
    int m_rewardNumber = 0;
    bool m_isClaimed = false;
    bool m_isEnabled = false;
    bool m_needUpdate = false;
    bool m_isUpdating = false;
    engine::Ref<CResourceDownloadManager> m_downloader;
};
