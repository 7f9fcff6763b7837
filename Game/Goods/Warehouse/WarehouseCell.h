#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <array>
#include <string>
#include <vector>

class AreaData;
class StoreData;
class WarehousePanelLayer;

/// What lies in a slot of the warehouse window.
struct WarehouseEntry
{
    int itemId;
    int objectId; ///< in the construction storage, else 0
};

/// A row of the warehouse window: three items to place or sell.
class WarehouseCell : public engine::TableViewCell,
                      public CResourceZipDownloaderDelegate,
                      public QMAlertWindowDelegate,
                      public engine::has_slots
{
public:
    static constexpr int columnNum = 3; ///< slots of a row

    /// Of this window.
    WarehouseCell(WarehousePanelLayer& owner, const engine::Rect& area);
    ~WarehouseCell() override;

    /// Runs again when the table uses the cell for another row.
    void initWithData(const std::vector<WarehouseEntry>& row);
    void onEnter() override;
    void onExit() override;

    /// Points at the item. False when it isn't here.
    bool outglowCell(int itemId, bool showArrow);
    void removeArrow();
    void onBuildComplete(int itemId);

    virtual void internetImageReady(const char* path, const char* name, const char* group);
    void zipDownloadSuccess(CResourceDownloadManager* downloader) override;
    void zipDownloadFailure(CResourceDownloadManager* downloader) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    // Buttons: the tag tells the slot
    void useStorage(engine::Object* sender);
    void buildStorage(engine::Object* sender);
    void sellStorage(engine::Object* sender);
    void openPlugInUsageInfoPanel(engine::Object* sender);

    // Parts of a slot
    void setIconImage(const char* path, int slot);
    void initMenuUse(int slot, StoreData* item);
    void initMenuInfo(int slot);
    void initNumStr(int slot, StoreData* item);
    void addCollectAndLandMarkSprite(int slot, StoreData* item);
    void addCombinableIcons(int slot, StoreData* item);
    void addBuildFinishIcon(int slot, StoreData* item);

    // The window doesn't use these
    bool isUpgradableDeco(StoreData*) { return false; }
    void initPlugInfoBtn(int slot, engine::Node* menu, float height);
    /// Fetches the object's own pictures, with a sign of waiting on the node.
    void loadMapObjectIcon(StoreData* item, engine::Node* node);

    std::vector<WarehouseEntry> entries; ///< by slot
    std::array<engine::Weak<engine::Node>, columnNum> slotNodes;

private:
    void addSlot(int index);
    void fillSlot(int index, engine::Node& slot, StoreData* item);
    /// Null where the row has none.
    engine::Node* getSlot(int index) const;
    StoreData* getSlotItem(int index) const;
    /// In the construction storage. Null elsewhere.
    AreaData* getStoredBuild(int slot) const;
    void startPlacing(int itemId);
    void startDownload();

    engine::Weak<WarehousePanelLayer> window;
    int placingItemId = 0; ///< being taken out, 0 for none
    std::string placingType;
    int loadItemId = 0; ///< whose files that needs
    engine::Ref<CResourceDownloadManager> placeDownloader;
    engine::Ref<CResourceDownloadManager> iconDownloader;
    engine::Ref<engine::Array> plugInfoButtons;
};
