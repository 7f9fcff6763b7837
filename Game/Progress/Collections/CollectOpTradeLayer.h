#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

/// Exchanges an expired machine's collected items for operation points.
class CollectOpTradeLayer : public CBaseLayer
{
public:
    /// Null for an unknown machine.
    static CollectOpTradeLayer* create(int machineId);

    ~CollectOpTradeLayer() override;
    using CBaseLayer::init;
    bool init(int machineId);
    bool respondToBackBtn() override;

protected:
    void menuCallback(engine::Object* sender);

private:
    int m_machineId = 0;
    int m_count = 0;
    int m_op = 0;
    bool m_isDone = false;
};
