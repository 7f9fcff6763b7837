#pragma once

#include "Engine/Base/Object.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Node;
}
class StoreData;

/// Downloads a bought item's resources, then starts placing it. The shop's cells do that themselves: see
/// ShopCellPlacing.cpp.
class shopResourceDelegate : public CResourceZipDownloaderDelegate, public QMAlertWindowDelegate
{
public:
    /// Alerts go to the parent. Without a manager it makes one when it needs it.
    shopResourceDelegate(engine::Node* parent, StoreData* item, CResourceDownloadManager* manager);
    ~shopResourceDelegate() override;

    void zipDownloadSuccess(CResourceDownloadManager* downloader) override;
    void zipDownloadFailure(CResourceDownloadManager* downloader) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    void updateGameMapState();

    engine::Weak<engine::Node> m_parent;
    engine::Ref<StoreData> m_item;
    engine::Ref<CResourceDownloadManager> m_manager;
    bool m_isDone = false;
};
