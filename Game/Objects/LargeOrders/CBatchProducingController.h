#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <map>
#include <string>

namespace engine
{
class String;
}
class AreaBase;
class CBatchProducingState;

/// Starts, speeds up and collects batches, and raises their number.
class CBatchProducingController : public IFeatureLevelupCallback
{
public:
    CBatchProducingController();
    ~CBatchProducingController() override;

    CBatchProducingContext* getContext() { return &m_context; }
    /// Makes the list, on the player's own farm.
    void setupBatchProducing();

    bool isBatchProducible(AreaBase* object) const;
    engine::String* generateId(CBatchProducingState* state) const;
    /// The caller has checked what it costs.
    bool startBatchProducing(CBatchProducingState* state);
    /// The price falls while it works: it is the one that the player has agreed to.
    bool quickFinishBatchProducing(CBatchProducingState* state, int price);
    bool collectBatchProducing(CBatchProducingState* state);
    void requestStartBatchProducing(CBatchProducingState* state);
    void requestQuickFinishBatchProducing(CBatchProducingState* state, int op);
    void requestCollectBatchProducing(CBatchProducingState* state, const std::map<std::string, std::string>& extra);
    void consumeMaterialsAndOP(CBatchProducingState* state);
    /// What the producer holds already.
    int getInputCurrMaterialCount(int input, int productIndex, AreaBase* producer);
    void consumeInputCurrMaterial(int input, int productIndex, AreaBase* producer, int count);

    void moveBatchProducingIntoWarehouse(AreaBase* producer);
    void moveBatchProducingOutofWarehouse(AreaBase* producer);

    void increaseCurrentFinished() { m_context.setCurrentFinished(m_context.getCurrentFinished() + 1); }
    void decreaseCurrentFinished() { m_context.setCurrentFinished(m_context.getCurrentFinished() - 1); }

    // A script function that runs once when the list closes

    int getCloseReturnHandler() const { return m_closeReturnHandler.getId(); }
    void setCloseReturnHandler(int handler);
    void doCloseReturn();

    // More batches at once

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override;

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

private:
    CBatchProducingContext m_context;
    engine::ScriptHandler m_closeReturnHandler;
};
