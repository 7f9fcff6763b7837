#pragma once

#include "Engine/Base/Object.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <map>
#include <string>
#include <vector>

constexpr int kLevelPreviewBtnTag = 71; ///< the HUD button that opens the preview

/// What one level's preview shows: a reward or a new feature.
class CLevelPreviewItem
{
public:
    virtual ~CLevelPreviewItem() = default;

    virtual bool getIsReward() const { return m_isReward; }
    virtual void setIsReward(bool isReward) { m_isReward = isReward; }
    virtual int getPreviewRewardId() const { return m_rewardId; }
    virtual void setPreviewRewardId(int itemId) { m_rewardId = itemId; }
    virtual int getPreviewRewardCount() const { return m_rewardCount; }
    virtual void setPreviewRewardCount(int count) { m_rewardCount = count; }
    /// The player's level from which it may be shown ahead.
    virtual int getPreviewUnlockLevel() const { return m_unlockLevel; }
    virtual void setPreviewUnlockLevel(int level) { m_unlockLevel = level; }
    virtual const std::string& getDisplayText() const { return m_displayText; }
    virtual void setDisplayText(const std::string& text) { m_displayText = text; }
    /// The shop item that a feature leads to, or 0.
    virtual int getPreviewStoreId() const { return m_storeId; }
    virtual void setPreviewStoreId(int itemId) { m_storeId = itemId; }

private:
    bool m_isReward = false;
    int m_rewardId = 0;
    int m_rewardCount = 0;
    int m_unlockLevel = 0;
    std::string m_displayText;
    int m_storeId = 0;
};

/// Chooses the level preview to show and claims its reward.
class CLevelPreviewController : public CResourceZipDownloaderDelegate, public engine::Object
{
public:
    CLevelPreviewController();
    ~CLevelPreviewController() override;

    // What the server says

    void clearRewardingLevelVec();
    /// A level whose reward is still unclaimed. They come in ascending order.
    void addRewardingLevel(int level);
    void clearPreviewItemsMap();
    void addLevelPreviewItem(int level, const CLevelPreviewItem& item);

    // The preview that is due

    /// Chooses it, and fetches its picture.
    void checkIfShowPreview();
    void clearPreviewInfo();
    /// The level, or -1.
    int checkIsTherePendingReward();
    int checkIsTherePreview();
    bool checkIfPreviewDisplayedForLevel(int level);
    /// Null for none.
    CLevelPreviewItem* getPreviewItem();
    int getCurrentlyPreviewedLevel() const;
    bool isCurrentPreviewOfRewardType();
    /// Its reward can be claimed now.
    bool isCurrentPreviewRewarding();
    /// The path of its picture. Empty without a preview.
    std::string getCurrentPreviewContentImg();
    bool isResourceReadyForLevel(int level);
    void startDownloadPreviewPackage(int level, bool preload);
    void preLoadingForNextPreview(float);
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    // Claiming

    void getPreviewReward();
    void requestGetPreviewReward();
    void removeLevelFromRewardingVectorAfterGetReward();
    void updateRewardingVectorAfterLevelup();

    // Button and panel

    void updateLevelPreviewBtn();
    static void displayBtnOnHudLayer();
    static void removeBtnOnHudLayer();
    static void showLevelPreviewLayer();
    /// Also remembers that the preview was shown.
    void closeLevelPreviewLayer();

private:
    bool isRewardWaiting(int level) const;
    /// The level, or -1.
    int findDuePreview();

    std::map<int, CLevelPreviewItem> m_items;
    std::vector<int> m_rewardingLevels; ///< ascending
    int m_displayLevel = 0;             ///< the player's, when the preview was chosen
    int m_previewedLevel = 0;
    bool m_isPreloading = false; ///< the download is for a later preview
    engine::Ref<CResourceDownloadManager> m_download;
};
