#pragma once

#include "Game/BatchProduction/CBatchProducingContext.h"

/// Makes many of a product at once.
class CBatchProducingController
{
public:
    CBatchProducingContext* getContext() { return &m_context; }

private:
    CBatchProducingContext m_context;
};
