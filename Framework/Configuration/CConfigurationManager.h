#pragma once

#include "Library/Files/CCacheable.h"

#include <map>
#include <memory>

namespace Zentik
{
class CConfiguration;

/// Creates configurations by name on first request, and owns them.
class CConfigurationManager : public CCacheable
{
public:
    CConfigurationManager();
    ~CConfigurationManager() override;

    virtual bool getDownloadFromCDN() const { return m_downloadFromCDN; }
    virtual void setDownloadFromCDN(bool enabled) { m_downloadFromCDN = enabled; }

    /// Null without a name.
    CConfiguration* get(const char* name);
    void deleteAll();

private:
    bool m_downloadFromCDN = false;
    std::map<std::string, std::unique_ptr<CConfiguration>> m_configurations;
};
}
