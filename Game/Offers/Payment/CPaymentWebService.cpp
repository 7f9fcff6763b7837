/*
 * Builds the body of a payment request and judges the answer. Values from addThroughCargo() gather
 * in one JSON object, which addCargoEntry() completes with the player's id and adds as a single
 * base64 entry. Add all values before that call, since later ones don't reach the encoded text.
 */
#include "Game/Offers/Payment/CPaymentWebService.h"

#include "Framework/Serialize/CJSONWriter.h"
#include "Framework/Serialize/DataConversion.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Util/Base64.h"

#include <rapidjson/document.h>

CPaymentWebService::CPaymentWebService() : m_throughCargo(new rapidjson::Document(rapidjson::kObjectType)) {}

CPaymentWebService::~CPaymentWebService() = default;

void CPaymentWebService::addThroughCargo(const char* name, const char* value)
{
    // A missing name or value is skipped, so callers needn't check for null.
    if (name && value)
        Zentik::CJSONWriter(*m_throughCargo, *m_throughCargo).addParam(name, value);
}

void CPaymentWebService::addCargoEntry()
{
    addThroughCargo("snsid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    const std::string cargo = Zentik::toJson(*m_throughCargo);
    addEntry("through_cargo",
             base64_encode(reinterpret_cast<const unsigned char*>(cargo.data()), static_cast<unsigned>(cargo.size()))
                 .c_str());
}

void CPaymentWebService::writeParametersPost(std::vector<char>& body)
{
    if (!count() && !isForGateway())
        return;
    CWebRequestBase::writeParametersPost(body);
    std::string text;
    const bool hasForm = writeToUrlParam(text, true);
    // The gateway's JSON follows the form: "a=1" and {"b":2} become a=1&{"b":2}. Without a form
    // there is no "&".
    if (isForGateway())
        text += (hasForm ? "&" : "") + Zentik::toJson(getDocument());
    body.insert(body.end(), text.begin(), text.end());
}

bool CPaymentWebService::checkDelivered(Zentik::IDataObject* root)
{
    // A missing answer or status counts as not delivered and sets the error too.
    const bool isDelivered = root && root->getBool("status", false);
    if (!isDelivered)
        setError(LogCategory::Network, ErrorCode::PurchaseNotDelivered, getServiceURL().c_str());
    return isDelivered;
}
