#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>

namespace engine
{
class Dictionary;
}

/// Records how long each load step took, and reports it.
class QMPerfSpeedBI
{
public:
    /// The name is the category of what it reports.
    explicit QMPerfSpeedBI(const std::string& name) : m_name(name) {}

    /// The record holds its milliseconds as a text under "dt". Records of one name add up.
    void addRecord(const std::string& name, engine::Dictionary* record);
    /// Sends all records and their sum, and keeps them.
    void logPerf2BI();
    void clearRecord() { m_records.clear(); }

private:
    std::string m_name;
    std::map<std::string, engine::Ref<engine::Dictionary>> m_records;
};
