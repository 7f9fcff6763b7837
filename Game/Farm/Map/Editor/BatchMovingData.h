#pragma once

#include "Game/Farm/Map/Editor/LayoutRequest.h"

#include <string>

/// Request that saves an edited layout.
class BatchMovingData : public LayoutRequest
{
public:
    /// The text lists what the player has changed.
    BatchMovingData(const std::string& data, int mirror);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
