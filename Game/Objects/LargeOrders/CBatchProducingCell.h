#pragma once

#include "Engine/Scene/Node.h"

#include <string>
#include <vector>

namespace engine
{
class Label;
class Sprite;
}
class AreaBase;
class CBatchProducingState;
class IconNode;

/// One place in the batch list, empty or with its progress.
class CBatchProducingCell : public engine::Node
{
public:
    /// Null for an empty place.
    CBatchProducingCell(CBatchProducingState* state, const engine::Size& size);
    ~CBatchProducingCell() override;

    CBatchProducingState* getBatchProducingState() const;
    bool isCellEmpty() const;
    bool isInWarehouse() const { return m_status == Stored; }
    /// Once a second.
    void batchProducingCountDown();
    void setCellFocused(bool focused);
    void adjustProgressLabelVisibility(bool visible);
    void machineMoveIntoWarehouse();
    void machineMoveOutofWarehouse();

    /// A batch starts here: its materials fall out of the producer, whose picture then flies into the cell.
    void setBatchProducingState(CBatchProducingState* state);
    void makerFlyEnd(engine::Node* icon);

private:
    enum Status
    {
        Waiting, ///< for its first second
        Running,
        Ready,
        Stored ///< with its producer
    };

    void initValidCell();
    IconNode* makeProducerIcon() const;
    void addProducer(IconNode* icon);
    engine::Point getProducerPlace() const;
    void addBatchProduceStatusUI();
    void addFarmBadge();
    void addCheckMark(bool animated);
    void showProgress();

    AreaBase* getProducer() const;
    engine::Point getTopOfProducer() const;
    void bpStartingAnimation(float);
    void dropMaterial(const std::string& itemId);
    void showCost();
    void makerFlyAnimation(float = 0);
    void onFlightEnded(engine::Node* icon);

    engine::Ref<CBatchProducingState> m_state;
    Status m_status = Waiting;
    bool m_isCounted = false; ///< among those that are ready
    engine::Weak<engine::Sprite> m_normalFrame;
    engine::Weak<engine::Sprite> m_focusedFrame;
    engine::Weak<IconNode> m_producer;
    // The progress bar, from left to right
    engine::Weak<engine::Sprite> m_bar;
    engine::Weak<engine::Sprite> m_barMiddle;
    engine::Weak<engine::Sprite> m_barEnd;
    engine::Weak<engine::Label> m_progressLabel;
    engine::Weak<engine::Sprite> m_checkMark;
    std::vector<std::string> m_materials; ///< of the batch that starts
    size_t m_nextMaterial = 0;
};
