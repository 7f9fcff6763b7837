#pragma once

#include <memory>

namespace Zentik
{
class CWebRequestBase;

/// Is told on the main thread how a request ended. The request is deleted right afterwards.
/// A delegate may go before its requests have ended.
class IWebRequestDelegate
{
public:
    IWebRequestDelegate() = default;
    virtual ~IWebRequestDelegate() = default;
    IWebRequestDelegate(const IWebRequestDelegate&) = delete;
    IWebRequestDelegate& operator=(const IWebRequestDelegate&) = delete;

    virtual void onWebRequestSuccessed(CWebRequestBase* request) = 0;
    virtual void onWebRequestFailed(CWebRequestBase* request) = 0;

    /// Over when the delegate is gone.
    std::weak_ptr<const void> getLife() const { return m_life; }

private:
    std::shared_ptr<const void> m_life = std::make_shared<char>();
};
}
