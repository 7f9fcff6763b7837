#pragma once

#include "Engine/Base/Object.h"
#include "Game/Farm/Scene/SceneType.h"

#include <cstdint>
#include <vector>

namespace engine
{
class String;
}
class AreaBase;
class AreaData;
class StoreData;

/// How a batch is getting on, as its producer is told.
enum BatchStage : int
{
    BatchRuns = 0,
    BatchReady = 1,
    BatchCollected = 2
};

/// One running batch with its producer, time and cost. Times are seconds.
class CBatchProducingState : public engine::Object
{
public:
    CBatchProducingState();
    ~CBatchProducingState() override;

    /// The producer on the map, 0 for none.
    virtual int getTargetOId() const { return m_targetOId; }
    virtual void setTargetOId(int value) { m_targetOId = value; }
    /// Among all that the producer can make.
    virtual int getProductIndex() const { return m_productIndex; }
    virtual void setProductIndex(int value) { m_productIndex = value; }
    virtual int getProductCount() const { return m_productCount; }
    virtual void setProductCount(int value) { m_productCount = value; }
    virtual int getProducerId() const { return m_producerId; }
    virtual void setProducerId(int value) { m_producerId = value; }
    virtual int getProductId() const { return m_productId; }
    virtual void setProductId(int value) { m_productId = value; }
    /// For one unit.
    virtual int getProductCollectInTime() const { return m_productCollectInTime; }
    virtual void setProductCollectInTime(int value) { m_productCollectInTime = value; }
    /// Server time.
    virtual int64_t getStartTime() const { return m_startTime; }
    virtual SceneType getScene() const { return m_scene; }
    virtual void setScene(SceneType value) { m_scene = value; }
    virtual engine::String* getId() const;
    virtual void setId(engine::String* value);

    /// Events shorten the time: then the batch starts a part of the way in.
    void setStartTime(int64_t time);

    // The producer. Without one there is nothing to choose, and the time of a unit is -1.

    /// Null on another farm.
    AreaBase* getAreaBase() const;
    void setAreaBase(AreaBase* producer);
    bool isMatch(AreaData* record);
    int calculateCollectInTime() const;
    /// -1 for none.
    int getProductIdByProductIndex(int index);
    /// In the producer's own catalogue record when the item is null.
    int getProductIndexByProductId(int productId, StoreData* producer);
    int getProductsCount();
    std::vector<int> getAllProducts();
    int getRawMaterialsCount();
    std::vector<int> getRawMaterialsByIndex(int input);
    /// -1 when nothing is needed. Adds what is needed to the list.
    int getMaxPossibleProductCount(int productIndex, std::vector<int>& materials);
    /// What one input needs for a product, of the materials that it accepts. 0 for nothing. One that accepts a single
    /// material needs it for every product.
    static int chooseMaterial(const std::vector<int>& materials, int productIndex);

    // Time and cost

    int getTotalTime() const;
    int getProducedTime() const;
    int getRemainingTime() const;
    bool isReadyForCollect() const { return getRemainingTime() < 1; }
    /// From 0 to 1.
    float getProgressPercentage();
    int getUnitOPCost();
    int getOPCost();
    int getQuickFinishOPCost();

    // The clock stands still while the producer is in a warehouse

    void checkMachineInWarehouse();
    void onMachineMoveIntoWarehouse();
    void onMachineMoveOutWarehouse();
    void setMachineStoredTime(int64_t time);
    bool isMachineInWarehouse() const { return m_isMachineInWarehouse; }

private:
    std::vector<int> getFullProductList() const;

    int m_targetOId = 0;
    int m_productIndex = 0;
    int m_productCount = 0;
    int m_producerId = 0;
    int m_productId = 0;
    int m_productCollectInTime = 0;
    SceneType m_scene = SceneTypeDefault;
    int64_t m_startTime = 0;
    engine::Ref<engine::String> m_id;
    bool m_isMachineInWarehouse = false;
    int64_t m_machineStoredTime = 0;
    mutable engine::Weak<AreaBase> m_areaBase; ///< found when it is first asked for
};
