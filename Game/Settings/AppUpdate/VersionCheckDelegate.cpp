#include "Game/Settings/AppUpdate/VersionCheckDelegate.h"

#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Configuration/GetVersionCheck.h"
#include "Game/Settings/AppUpdate/CForceUpdateLayer.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"

#include <memory>
#include <sstream>

void VersionCheckDelegate::showVersionUpdate(bool force)
{
    static std::unique_ptr<VersionCheckDelegate> latest;
    latest = std::make_unique<VersionCheckDelegate>(force);
    latest->getVersionAndCheck();
}

void VersionCheckDelegate::getVersionAndCheck()
{
    auto* const request = new GetVersionCheck(false);
    request->setNextDelegate(this);
    request->send();
}

void VersionCheckDelegate::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    if (const auto* const check = dynamic_cast<GetVersionCheck*>(request))
        CForceUpdateLayer::showFor(*check, m_isForced || !check->m_bServerMatched);
}

void VersionCheckDelegate::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    const Zentik::CError* const error = request->getError();
    if (!error || error->getCategory() != LogCategory::UserData || !m_retries)
        return;
    --m_retries;
    std::stringstream description;
    error->writeTo(description);
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::GameLoader,
                                                 "VersionCheckDelegate for error: %s", description.str().c_str());
    request->resetError();
    getVersionAndCheck();
}
