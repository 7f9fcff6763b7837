#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Asks once more for the server's time after a reply has named an unlikely one.
class ProofServerTime : public CWebService
{
public:
    /// The player waits meanwhile.
    static void startProofServerTime();

    ProofServerTime();

    void processError() override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

protected:
    const char* getServicePath() const override { return "servertime.php"; }
};
