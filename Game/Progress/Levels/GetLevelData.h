#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fills the experience that each level takes, and what it unlocks.
class GetLevelData : public CWebService
{
public:
    GetLevelData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void parseLevelPreviewItem(Zentik::IDataObject* item, int level);
};
