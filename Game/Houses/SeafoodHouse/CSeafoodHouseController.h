#pragma once

#include "Engine/Base/Object.h"
#include "Game/Houses/SeafoodHouse/CSeafoodConfig.h"
#include "Game/Houses/SeafoodHouse/CSeafoodProcessingState.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class String;
}

/// Turns fish into seafood in a timed queue.
class CSeafoodHouseController
{
public:
    CSeafoodHouseController();
    virtual ~CSeafoodHouseController();

    virtual int getSeafoodQueueSlotNum() const { return m_seafoodQueueSlotNum; }
    virtual void setSeafoodQueueSlotNum(int value) { m_seafoodQueueSlotNum = value; }
    virtual int getSeafoodQueueMaxSlotNum() const { return m_seafoodQueueMaxSlotNum; }
    virtual void setSeafoodQueueMaxSlotNum(int value) { m_seafoodQueueMaxSlotNum = value; }
    virtual engine::String* getSelectedStateId() const;
    virtual void setSelectedStateId(engine::String* value);
    virtual int getDesignatedSeafoodProduct() const { return m_designatedSeafoodProduct; }
    virtual void setDesignatedSeafoodProduct(int value) { m_designatedSeafoodProduct = value; }

    // What the server says

    void clearSeafoodData();
    void addFastProcessCost(int threshold, int cost);
    void addSeafoodConfig(int id, const CSeafoodConfig& config);
    void addProcessingState(const CSeafoodProcessingState& state);

    /// Null for what is no seafood.
    CSeafoodConfig* getSeafoodConfig(int fishId);
    /// Premium currency that finishes a fish now. The value is the time that is left, in the unit of the thresholds.
    int getFastProducePrice(int value);

    // The queue

    /// The fish that is done first stands in front.
    std::vector<CSeafoodProcessingState>& getProcessingStateVec();
    void removeProcessingState(engine::String* id);
    int getFinishedProcessingStateNum();
    engine::String* generateProcessingid(int fishId);
    /// Adds the fish of the barn that can be put in.
    void getAvailableSeafoodVector(std::vector<int>& fishIds);
    /// 0 started; 1 no seafood; 2 none in the barn; 3 full, but some are done; 4 full, an upgrade helps; 5 full.
    int tryStartProcessingSeafood(int fishId);
    void startProcessingSeafood(int fishId);
    /// Collects one that is done.
    void getSeafoodProducts(CSeafoodProcessingState* state);
    void quickFinishProcessingSeafood(CSeafoodProcessingState* state, int rc);

    // The way to the house

    /// 0 built, 1 not in the catalogue, 2 not on the map, 3 under construction.
    int checkSeafoodHouseAvailability();
    int gotoSeafoodHouse(int id, bool forProduct);
    void gotoSeafoodHouseForProduct(int productId);
    void gotoSeafoodHouseHarvest(int fishId);
    void setSeafoodHouseReopen(bool reopen);
    bool getSeafoodHouseReopen();
    void setSelectedSeafoodId(int id) { m_selectedSeafoodId = id; }

    // Which fish yields a product

    /// 0 for none.
    int getProducerByProduct(int productId);
    bool canGetProductFromSeafood(int productId, int fishId);
    bool getPossibleProducerState(int productId);
    /// Adds them to the list, if there is one.
    bool getPossibleProducerSeafood(int productId, std::vector<int>* fishIds);

    /// Asks the panel which fish is done next, and when. Always -1.
    int getMinDelaySecs4ProcessingStateCells(int& seconds);
    /// The fish of the last such answer. Null before one.
    const char* getMinDelayCellSeafoodName();

private:
    bool isCollectable(const CSeafoodProcessingState* state);
    void collect(CSeafoodProcessingState* state, int rc);

    std::map<int, int> m_fastProcessCosts; ///< by threshold
    std::map<int, CSeafoodConfig> m_configs;
    std::vector<CSeafoodProcessingState> m_states;
    int m_seafoodQueueSlotNum = 1; ///< usable now
    int m_seafoodQueueMaxSlotNum = 6;
    int m_designatedSeafoodProduct = 0;
    int m_selectedSeafoodId = 0;
    int m_lastProcessingId = 0;
    int m_minDelayCellSeafoodId = -1;
    std::string m_minDelayCellSeafoodName;
    engine::Ref<engine::String> m_selectedStateId;
};
