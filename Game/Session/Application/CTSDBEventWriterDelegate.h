#pragma once

#include "Framework/Tracking/CEventWriterDelegate.h"

/// Gives metric names the edition as their prefix.
class CTSDBEventWriterDelegate : public Zentik::CEventWriterDelegate
{
public:
    void getMetricNamePrefix(std::string& out) override;
};
