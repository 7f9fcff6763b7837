#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <memory>
#include <string>

class AreaBase;
class StoreData;

/// Knows what to say when the building is missing, and what to choose in it.
class CSwitchToBuildingDel
{
public:
    /// The alert is 100 for "buy one", 101 for "one is in the gift box", 102 for "one is in the storehouse".
    virtual std::string getNeedBuildingFirstTips(int alert) = 0;
    virtual bool setSelcectProduct(int producer, int product) = 0;
    virtual ~CSwitchToBuildingDel() = default;
};

/// Leads the player to the building that makes a product, or to where one can be had. One at a time.
class CSwitchToBuilding : public engine::Object, public QMAlertWindowDelegate
{
public:
    /// The position is from where the closest building counts. Takes the delegate over, which may be null.
    static CSwitchToBuilding* create(int producer, int product, const MapPosition& position,
                                     CSwitchToBuildingDel* delegate);
    static void purge();

    ~CSwitchToBuilding() override;

    /// The delegate is done with afterwards.
    void switchTo();
    /// The camera has arrived.
    void handPointTo();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    int getProducer() const { return m_producer; }
    void setProducer(int itemId) { m_producer = itemId; }
    int getProduct() const { return m_product; }
    void setProduct(int itemId) { m_product = itemId; }
    const MapPosition& getPosAtMap() const { return m_position; }
    void setPosAtMap(const MapPosition& position) { m_position = position; }
    void setDelegate(CSwitchToBuildingDel* delegate);
    /// Is called with producer and product when a building was found.
    void registerScriptHandler(int handler);
    void unregisterScriptHandler();

private:
    CSwitchToBuilding();
    void offerBuilding(const StoreData& item);
    void goToTarget();

    static inline CSwitchToBuilding* _instance = nullptr;

    int m_producer = 0;
    int m_product = 0;
    MapPosition m_position;
    std::unique_ptr<CSwitchToBuildingDel> m_delegate;
    engine::Ref<AreaBase> m_target; ///< where the camera goes
    engine::ScriptHandler m_handler;
};
