/*
 * Declares the web request for an edited layout, built from the layout data and a mirror number.
 */
#pragma once

#include "Game/WebService/CWebService.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Request that saves an edited layout.
class BatchMovingData : public CWebService
{
public:
    BatchMovingData(const std::string& data, int mirror);

    using CWebService::process;
    // Overriding one process() would hide the base's other overloads from calls on this type. The
    // using-declaration above keeps them reachable.
    void process(Zentik::IDataObject* root) override;
    void addSceneParam();
};
