#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

namespace Zentik
{
class IDataObject;
}

/// Asks an outside service whether a name fits an identity card. The scripts judge its answer.
class IdentityVerification : public Zentik::CWebRequestBase, public Zentik::IWebRequestDelegate
{
public:
    /// The function is called with success and the answer's text. Does nothing without a card or a name.
    static void doVerify(const char* idCard, const char* realName, int handler);
    /// The scripts accept the answer: the game goes on.
    static void pass();

    IdentityVerification(const char* idCard, const char* realName, int handler);

    virtual void process(Zentik::IDataObject* root);
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

private:
    void tellScript(bool success, const std::string& answer) const;

    engine::ScriptHandler m_handler;
};
