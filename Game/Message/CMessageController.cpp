/*
 * Keeps the entry points for messages in one controller: parsing server data, the state of system
 * messages, gift requests and the list of announcements. Bodies reach NOT_BUILT_YET and return
 * false, zero or null where a value is due.
 */
#include "Game/Message/CMessageController.h"

#include "Engine/Platform/NotBuiltYet.h"

CMessageController::CMessageController()
{
    NOT_BUILT_YET;
}

CMessageController::~CMessageController() = default;

void CMessageController::reset()
{
    NOT_BUILT_YET;
}

void CMessageController::clearCache()
{
    NOT_BUILT_YET;
}

void CMessageController::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// This and the next two queries are const and take the message's id as a string, while the
// requests below take the whole record.
bool CMessageController::isSystemMessageReaded(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CMessageController::isSystemMessageGet(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CMessageController::isSystemMessageRemoved(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

void CMessageController::requestReadSystemMessage(SysMsgData*)
{
    NOT_BUILT_YET;
}

void CMessageController::requestGetSystemGift(SysMsgData*)
{
    NOT_BUILT_YET;
}

void CMessageController::requestRemoveSystemGift(SysMsgData*)
{
    NOT_BUILT_YET;
}

// Gives a number despite its name; zero means none.
int CMessageController::hasUnReadMessage()
{
    NOT_BUILT_YET;
    return 0;
}

void CMessageController::onFinishSurvey(const char*)
{
    NOT_BUILT_YET;
}

bool CMessageController::checkToSendAcceptGiftRequests(const std::vector<std::string>&, int)
{
    NOT_BUILT_YET;
    return false;
}

void CMessageController::sendAcceptGiftRequests(const std::vector<std::string>&, int)
{
    NOT_BUILT_YET;
}

// Overload without arguments, which reports a result where the one above returns nothing.
bool CMessageController::sendAcceptGiftRequests()
{
    NOT_BUILT_YET;
    return false;
}

void CMessageController::onAcceptsGifts(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// AcceptAllMessage::process calls this for a reply without an error, before it ends the request.
void CMessageController::parseForAcceptAll(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CMessageController::addGiftLog(int, int)
{
    NOT_BUILT_YET;
}

void CMessageController::addAnnoucementData(AnnoucementData*)
{
    NOT_BUILT_YET;
}

void CMessageController::clearAnnoucementData()
{
    NOT_BUILT_YET;
}

int CMessageController::getAnnouceDataCount() const
{
    NOT_BUILT_YET;
    return 0;
}

// Can be null, so check the result even for an index below the count.
AnnoucementData* CMessageController::getAnnouceDataAtIdx(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}
