/*
 * Describes one fish in the queue by its end time, its products and the id of its state, and
 * orders such entries by end time. No progress is stored, so hasFinished has to be asked again as
 * time passes.
 */
#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <vector>

namespace engine
{
class String;
}

/// One fish in the seafood house's queue.
class CSeafoodProcessingState
{
public:
    CSeafoodProcessingState();
    CSeafoodProcessingState(const CSeafoodProcessingState& other);
    CSeafoodProcessingState& operator=(const CSeafoodProcessingState& other);
    virtual ~CSeafoodProcessingState();

    virtual int getProcessedSeafoodId() const { return m_processedSeafoodId; }
    virtual void setProcessedSeafoodId(int value) { m_processedSeafoodId = value; }
    virtual int64_t getProcessingEndTime() const { return m_processingEndTime; }
    virtual void setProcessingEndTime(int64_t value) { m_processingEndTime = value; }
    /// Known to the server too.
    virtual engine::String* getProcessingStateId() const;
    virtual void setProcessingStateId(engine::String* value);

    std::vector<int>& getProducts() { return m_products; }
    // Appends without looking for duplicates, so an id added twice is listed twice.
    void addProduct(int itemId) { m_products.push_back(itemId); }
    bool hasFinished() const;

private:
    std::vector<int> m_products;
    int m_processedSeafoodId = 0;
    int64_t m_processingEndTime = 0; ///< server time
    engine::Ref<engine::String> m_processingStateId;
};

/// Puts the fish that is done first in front.
struct SeafoodStateCmp
{
    bool operator()(const CSeafoodProcessingState& a, const CSeafoodProcessingState& b) const
    {
        // Must stay a strict comparison: two entries that both end at 500 give false either way
        // round, which the standard sorting functions demand of equal elements.
        return a.getProcessingEndTime() < b.getProcessingEndTime();
    }
};
