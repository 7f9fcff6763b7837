#pragma once

#include "Game/Offers/Ads/IVideoAdProvider.h"

#include <map>
#include <string>

namespace Zentik
{
/// Rewarded videos of Vungle. Its Java class names the provider that an answer is for.
class CVungleAndroidImpl : public IVideoAdProvider
{
public:
    explicit CVungleAndroidImpl(const char* appId);
    ~CVungleAndroidImpl() override;

    void getInfo(std::map<std::string, std::string>&) override {}
    void play() override;
    void stop() override;
    void refreshStatus() override;
    bool isReady() const override;

private:
    std::string m_appId;
};
}
