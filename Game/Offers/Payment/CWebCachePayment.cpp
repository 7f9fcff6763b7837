/*
 * Keeps each unfinished delivery as a node of its own in the user defaults' XML document and sends
 * it again from there. saveContract adds a node and answers with its number, and removeContract
 * deletes the node with that number. loadCachedContract makes requests of the kept nodes and gives
 * each its number, which ties the request to its node. Reading and writing both go through
 * withDocument.
 */
#include "Game/Offers/Payment/CWebCachePayment.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/SendPaidItemToUser.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstdlib>
#include <pugixml.hpp>
#include <vector>

namespace
{
constexpr const char* entriesName = "Payment_Entries";
constexpr const char* typeKey = "PAYMENT_TYPE"; ///< also of deliveries that don't say it themselves
constexpr const char* numberName = "number";
constexpr const char* typeName = "type";

using Entries = std::map<std::string, std::string>;

/// One line for support staff, who see a delivery that goes wrong only there.
void log(const char* what, const char* infoName, const Entries& entries)
{
    std::string line = std::string(what) + " : farmid = " + GlobalData::instance()->getPlayerData()->getDisplayId();
    if (infoName)
        line += std::string(", ") + infoName + " = ";
    for (const auto& [name, value] : entries)
        line += name + ":" + value + " + ";
    // Masking comes after the entries have been joined in, so that their values pass through it
    // too.
    Zentik::maskSecrets(line);
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::IAP, line.c_str());
}

engine::UserDefaults& defaults()
{
    return *engine::UserDefaults::instance();
}
}

CWebCachePayment* CWebCachePayment::sharedWebCachePayment()
{
    static Zentik::Lasting<CWebCachePayment> one;
    return one.get();
}

int CWebCachePayment::saveContract(const Entries& entries, PAYMENT_TYPE type)
{
    int number = 1;
    const auto write = [&](pugi::xml_node root)
    {
        // The new number is one above the highest still kept, or 1 when there is none: 2 and 5
        // give 6. Once the highest has been removed, its number can be given out again.
        for (const pugi::xml_node kept : root.children(entriesName))
            number = std::max(number, kept.attribute(numberName).as_int() + 1);
        pugi::xml_node contract = root.append_child(entriesName);
        contract.append_attribute(numberName) = number;
        contract.append_attribute(typeName) = static_cast<int>(type);
        // Each parameter's name becomes an element name, so it has to be one that XML allows.
        for (const auto& [name, value] : entries)
            contract.append_child(name.c_str()).text() = value.c_str();
    };
    defaults().withDocument(write);
    // The type is also kept apart from the contract, as the fallback for nodes without a type
    // attribute.
    defaults().setInt(typeKey, type);
    // Written out at once, because the contract has to outlast a game that ends before its
    // delivery does.
    defaults().flush();
    log("CachePay-s", "info_s", entries);
    return number;
}

// An unknown number changes nothing, so a second call for the same delivery only searches.
// Flushing and logging follow a real removal.
void CWebCachePayment::removeContract(int number)
{
    bool isRemoved = false;
    const auto remove = [&](pugi::xml_node root)
    {
        for (const pugi::xml_node contract : root.children(entriesName))
            if (contract.attribute(numberName).as_int() == number)
            {
                // The search must end here: the loop would step on from a node that no longer
                // exists.
                isRemoved = root.remove_child(contract);
                return;
            }
    };
    defaults().withDocument(remove);
    if (!isRemoved)
        return;
    defaults().flush();
    log("CachePay-d", nullptr, {});
}

void CWebCachePayment::loadCachedContract()
{
    struct Contract
    {
        int number;
        int type;
        Entries entries;
    };
    // The contracts are copied first and sent after withDocument has returned, so a request that
    // saves or removes a contract can't disturb the loop over the nodes.
    std::vector<Contract> contracts;
    const int usualType = defaults().getInt(typeKey, PAYMENT_TYPE_NONE);
    const auto read = [&](pugi::xml_node root)
    {
        for (const pugi::xml_node kept : root.children(entriesName))
        {
            Contract& contract = contracts.emplace_back();
            contract.number = kept.attribute(numberName).as_int();
            contract.type = kept.attribute(typeName).as_int(usualType);
            for (const pugi::xml_node entry : kept.children())
                contract.entries[entry.name()] = entry.text().get();
        }
    };
    defaults().withDocument(read);
    for (Contract& contract : contracts)
    {
        // Contracts of other types aren't sent, but they stay stored.
        if (contract.type != PAYMENT_TYPE_MM && contract.type != PAYMENT_TYPE_DEFAULT)
            continue;
        auto* const request = new SendPaidItemToUser(static_cast<PAYMENT_TYPE>(contract.type));
        request->setContract(contract.number);
        for (const auto& [name, value] : contract.entries)
            request->addEntry(name.c_str(), value.c_str());
        // A missing product_id is added here as an empty text, and atoi makes 0 of it. The entries
        // have been handed over by then, so the added one doesn't go into the request that way.
        request->setPurchaseId(std::atoi(contract.entries["product_id"].c_str()));
        request->addCommonEntry();
        log("CachePay-l", "info_l", contract.entries);
        getApp()->getWebServiceProxy()->send(request);
    }
}
