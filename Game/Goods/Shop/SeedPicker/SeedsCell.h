#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <list>

class StoreData;

namespace engine
{
class Sprite;
}

/// One seed in the picker, with price and sow button.
class SeedsCell : public engine::TableViewCell,
                  public engine::has_slots,
                  public QMAlertWindowDelegate,
                  public CResourceZipDownloaderDelegate
{
public:
    /// The index is that of the seed in the picker's list.
    SeedsCell(StoreData* seed, const engine::Size& size, int index, bool isGift);
    ~SeedsCell() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void updateCell();

    /// The button: fetches the seed, then the player plants it.
    void sowSeeds(engine::Object* sender);
    void zipDownloadSuccess(CResourceDownloadManager* downloader) override;
    void zipDownloadFailure(CResourceDownloadManager* downloader) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void internetImageReady(const char* path, const char* name, const char* group);

    // The order of the seeds: what was sown last comes first.

    static void resetIdxList(int count);
    static void updateIdxList(int index);
    static std::list<int> getIdxList() { return s_indexList; }

protected:
    engine::Ref<StoreData> m_seed;
    int m_listIndex;
    bool m_isGift;
    bool m_isSowing = false;

private:
    void addSowButton();
    void addSeedInfo();
    void addLimitedSale();
    void setIcon(const char* path);
    void fetch();
    bool isRare() const;
    bool canPay();
    void startPlanting();

    engine::Ref<engine::Sprite> m_background;
    engine::Ref<engine::Sprite> m_icon;
    engine::Ref<CResourceDownloadManager> m_downloads;

    static inline std::list<int> s_indexList;
};
