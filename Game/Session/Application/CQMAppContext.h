#pragma once

#include "Framework/Context/CAppContext.h"

/// Facts about the application, with the edition it was built for.
class CQMAppContext : public Zentik::CAppContext
{
public:
    /// The build's channel, such as "qms.global.android". It names the product in reports and metrics.
    virtual const std::string& getAppCategory() const { return m_appCategory; }
    virtual void setAppCategory(const std::string& category) { m_appCategory = category; }

private:
    std::string m_appCategory = "qms.cn.android";
};
