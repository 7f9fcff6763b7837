/*
 * Ties a levelup context to one side of the market, fixed at construction; the rare side is the
 * one that reports itself as the other side.
 */
#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

/// Level and progress of one side of the market.
class MarketLevelupContext : public CLevelupContext
{
public:
    explicit MarketLevelupContext(bool normal);

    bool isNormal() const { return m_isNormal; }
    int getInitCapacity() const { return m_initCapacity; }
    void setInitCapacity(int capacity) { m_initCapacity = capacity; }

    int itemConsumedInLevelUp(int itemId) override;

protected:
    bool isOtherSide() const override { return !m_isNormal; }

private:
    int m_initCapacity = 0;
    bool m_isNormal;
};
