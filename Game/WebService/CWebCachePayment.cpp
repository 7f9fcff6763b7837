/*
 * Keeps one paid delivery in the engine's user defaults until it is removed. Saving writes the
 * request's parameters as children of one node and the payment type under a separate key; loading
 * reads both back, builds a SendPaidItemToUser request and hands it to the web service proxy.
 * Loading does not delete what it sends, so the same delivery goes out again on the next load
 * unless removeContract has run or a newer save has replaced it. The object holds no data of its
 * own.
 */
#include "Game/WebService/CWebCachePayment.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/WebService/Delegate/SendPaidItemToUser.h"
#include "Library/Debugging/Logging.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/Lasting.h"

#include <cstdlib>
#include <pugixml.hpp>

namespace
{
// Both names are part of the stored format: after a change, deliveries already saved on a device
// are no longer found.
constexpr const char* entriesName = "Payment_Entries";
constexpr const char* typeKey = "PAYMENT_TYPE";

using Entries = std::map<std::string, std::string>;

/// One line for support staff, who see a delivery that goes wrong only there.
void log(const char* what, const char* infoName, const Entries& entries)
{
    // For "CachePay-s", display id 7 and one entry product_id with value 12, the line reads
    // "CachePay-s : farmid = 7, info_s = product_id:12 + ". The player data must exist by now, as
    // it is read without a null test.
    std::string line = std::string(what) + " : farmid = " + GlobalData::instance()->getPlayerData()->getDisplayId();
    if (infoName)
        line += std::string(", ") + infoName + " = ";
    for (const auto& [name, value] : entries)
        line += name + ":" + value + " + ";
    // Masking works on the finished line, so it has to stay after the loop and before the write;
    // text appended later would reach the log unmasked.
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
    // A function-local static is built on the first call, and every later call gets the same
    // object.
    static Zentik::Lasting<CWebCachePayment> one;
    return one.get();
}

void CWebCachePayment::saveContract(const Entries& entries, PAYMENT_TYPE type)
{
    const auto write = [&](pugi::xml_node root)
    {
        // The old node has to go first: append_child adds a second node of the same name, and the
        // lookup when loading takes the first one, so the older delivery would be sent.
        root.remove_child(entriesName);
        pugi::xml_node contract = root.append_child(entriesName);
        // The name becomes an element name and the value its text: product_id with 12 gives a
        // product_id element holding 12. Names must therefore be valid XML element names, or the
        // stored document cannot be parsed again.
        for (const auto& [name, value] : entries)
            contract.append_child(name.c_str()).text() = value.c_str();
    };
    defaults().withDocument(write);
    // The type belongs to the entries just written, and loading refuses entries without a known
    // type, so both are set before the one flush.
    defaults().setInt(typeKey, type);
    defaults().flush();
    log("CachePay-s", "info_s", entries);
}

void CWebCachePayment::removeContract()
{
    bool isRemoved = false;
    // The flag is a local captured by reference and read on the next line, so this relies on
    // withDocument running the function before it returns. The type key stays behind, which does
    // not matter to loading, since it also asks for the node.
    defaults().withDocument([&](pugi::xml_node root) { isRemoved = root.remove_child(entriesName); });
    // With no node to remove, nothing has changed, so there is no flush and no log line.
    if (!isRemoved)
        return;
    defaults().flush();
    log("CachePay-d", nullptr, {});
}

void CWebCachePayment::loadCachedContract()
{
    Entries entries;
    bool isKept = false;
    const auto read = [&](pugi::xml_node root)
    {
        const pugi::xml_node contract = root.child(entriesName);
        // In pugixml, empty() on a node tells whether the handle is null, not whether it has
        // children. A contract saved with no entries therefore still counts as kept.
        isKept = !contract.empty();
        for (const pugi::xml_node entry : contract.children())
            entries[entry.name()] = entry.text().get();
    };
    defaults().withDocument(read);
    // A key that was never set gives PAYMENT_TYPE_NONE, which the next test turns away.
    const int type = defaults().getInt(typeKey, PAYMENT_TYPE_NONE);
    // The type comes from storage as a plain int, so only the two values that can be sent pass on
    // to the cast below. A contract turned away here stays stored.
    if (!isKept || (type != PAYMENT_TYPE_MM && type != PAYMENT_TYPE_DEFAULT))
        return;

    auto* const request = new SendPaidItemToUser(static_cast<PAYMENT_TYPE>(type));
    for (const auto& [name, value] : entries)
        request->addEntry(name.c_str(), value.c_str());
    // The index operator adds an empty product_id when the map has none, and atoi then gives 0; a
    // stored "12" gives 12. As this follows the copying loop, such a blank entry shows up in the
    // log line but not among the entries copied to the request.
    request->setPurchaseId(std::atoi(entries["product_id"].c_str()));
    request->addCommonEntry();
    log("CachePay-l", "info_l", entries);
    getApp()->getWebServiceProxy()->send(request);
}
