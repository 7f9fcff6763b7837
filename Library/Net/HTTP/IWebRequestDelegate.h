#pragma once

namespace Zentik
{
class CWebRequestBase;

/// Is told on the main thread how a request ended. The request is deleted right afterwards.
class IWebRequestDelegate
{
public:
    virtual ~IWebRequestDelegate() = default;

    virtual void onWebRequestSuccessed(CWebRequestBase* request) = 0;
    virtual void onWebRequestFailed(CWebRequestBase* request) = 0;
};
}
