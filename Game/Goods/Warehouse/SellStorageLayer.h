#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Goods/Barn/CountPanelLayout.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

class AreaBase;
class AreaData;
class StoreData;

/// Panel to sell stored objects of one item for coins.
class SellStorageLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    SellStorageLayer();
    ~SellStorageLayer() override;

    // Before init()
    void setStoreData(StoreData* item);
    /// One particular object.
    void setAreaBase(AreaBase* object);

    using CBaseLayer::init;
    bool init(int count, int max);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// Coins for as many as are chosen.
    int getSellPrice();
    void updatePrice();
    void doSell();
    void onClose();
    void setIconImage(const char* path);
    void internetImageReady(const char* path, const char* name, const char* group) override;

protected:
    void menuCallback(engine::Object* sender);
    void hideFinished();
    void onCoinFlyFinish();

private:
    void close() override;
    bool askBeforeSale();
    void showWithWindow(bool visible);
    /// Nothing but for one particular object.
    std::vector<int> getSiteId() const;
    /// Those that a sale would take.
    std::vector<engine::Ref<AreaData>> getChosenObjects();

    engine::Ref<StoreData> storeData;
    engine::Ref<AreaBase> areaBase; ///< may be null
    CountPanelLayout layout;        ///< without its root from the closing on
    int pendingCoins = 0;           ///< of a sale, until the coin has flown
};
