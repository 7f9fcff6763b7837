#pragma once

#include <map>
#include <string>

namespace Zentik
{
/// Is told when a video is ready, finished or failed.
class IVideoAdProviderDelegate
{
public:
    virtual ~IVideoAdProviderDelegate() = default;

    /// The player has watched it. Some networks name a reward; the game pays its own.
    virtual void onAdFinished(const std::map<std::string, std::string>& info) = 0;
    virtual void onAdReady() = 0;
    virtual void onError(int code) = 0;
};

/// One ad network's rewarded videos, whatever the network. The one in use stands in the service registry.
class IVideoAdProvider
{
public:
    virtual ~IVideoAdProvider() = default;

    virtual void getInfo(std::map<std::string, std::string>& info) = 0;
    virtual void play() = 0;
    virtual void stop() = 0;
    virtual void refreshStatus() = 0;
    virtual bool isReady() const = 0;
    /// Not owned.
    virtual void setDelegate(IVideoAdProviderDelegate* delegate) { m_delegate = delegate; }
    virtual IVideoAdProviderDelegate* getDelegate() const { return m_delegate; }

    /// Coming back from a video doesn't reload the farm.
    void setPlayeringVideoAd(bool playing) { m_isPlaying = playing; }
    bool isPlayingVideoAd() const { return m_isPlaying; }

private:
    IVideoAdProviderDelegate* m_delegate = nullptr;
    bool m_isPlaying = false;
};
}
