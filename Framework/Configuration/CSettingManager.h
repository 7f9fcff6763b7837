#pragma once

#include "Library/Files/CCacheable.h"

#include <map>
#include <memory>

namespace Zentik
{
class IDataObject;
class IDataReader;

/// Reads named JSON settings files and keeps them parsed.
class CSettingManager : public CCacheable
{
public:
    CSettingManager();
    ~CSettingManager() override;

    /// Null when the file is missing or broken.
    IDataObject* getRoot(const char* name);
    /// The file's member "data", null when there is none.
    IDataObject* get(const char* name);

    /// Both destroy the nodes that were handed out.
    void clearSetting(const char* name);
    void clearAll();

private:
    std::map<std::string, std::unique_ptr<IDataReader>> m_readers;
};
}
