#pragma once

#include "Game/Guides/CGuideSummaryLayerBase.h"

/// The summary after a lesson.
class CGuideSummaryLayer : public CGuideSummaryLayerBase
{
public:
    /// Null for a lesson without a summary.
    static CGuideSummaryLayer* create(int lesson);
    using CGuideSummaryLayerBase::init;
    bool init(int lesson);

    /// The text key. Null for no such lesson.
    static const char* getSummaryTitle(int lesson);
};
