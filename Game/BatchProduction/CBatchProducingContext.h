#pragma once

#include "Engine/Base/Array.h"

/// The batches that are being made.
class CBatchProducingContext
{
public:
    /// CBatchProducingState, in the order in which they began.
    engine::Array* getStateList() const { return m_states; }

private:
    engine::Ref<engine::Array> m_states = engine::Ref<engine::Array>::adopt(new engine::Array);
};
