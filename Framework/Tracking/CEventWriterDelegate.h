#pragma once

#include "Framework/Tracking/CTSDBEventWriter.h"

namespace Zentik
{
/// Describes user, device and application with every metric.
class CEventWriterDelegate : public IEventWriterDelegate
{
public:
    void writeCommonContext(CNameValueCollection* details) override;
    void getMetricNamePrefix(std::string&) override {}
};
}
