#pragma once

#include "Game/Session/WebService/CWebService.h"

/// The base of the requests that have a purchase delivered: a form, and an object that the payment server passes on.
class CPaymentWebService : public CWebService
{
public:
    CPaymentWebService();
    ~CPaymentWebService() override;

    /// Null changes nothing.
    void addThroughCargo(const char* name, const char* value);
    /// Puts the object into the form. Last.
    void addCargoEntry();
    void writeParametersPost(std::vector<char>& body) override;

protected:
    /// Whether the server says that it delivered. Else the request has failed.
    bool checkDelivered(Zentik::IDataObject* root);

private:
    std::unique_ptr<rapidjson::Document> m_throughCargo;
};
