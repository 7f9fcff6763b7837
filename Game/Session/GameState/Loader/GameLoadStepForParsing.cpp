/*
 * Runs a web service's parser on an answer that was fetched earlier, without sending anything. The
 * constructor copies the data and the protocol type into the parser, so execute() no longer needs
 * the original request.
 */
#include "Game/Session/GameState/Loader/GameLoadStepForParsing.h"

#include "Game/Session/WebService/CWebService.h"

GameLoadStepForParsing::GameLoadStepForParsing(int type, std::unique_ptr<CWebService> parser,
                                               Zentik::CWebRequestBase* answer)
    : CGameLoadStep(type), m_parser(std::move(parser))
{
    // With a null answer the parser keeps the response data it was created with.
    if (answer)
        m_parser->getResponseData() = answer->getResponseData();
    // The answer itself may have switched the format of later ones.
    if (const auto* const request = dynamic_cast<CWebService*>(answer))
        m_parser->setProtocolType(request->getProtocolType());
    // The loader tells the player.
    m_parser->setWillIgnoreError(true);
}

GameLoadStepForParsing::~GameLoadStepForParsing() = default;

void GameLoadStepForParsing::execute()
{
    // A repeated run must not report the error of the one before.
    m_parser->resetError();
    // The parser takes the place of the finished request, since it holds the copied data.
    m_parser->onWebRequestSuccessed(m_parser.get());
    parseFeatures();
    if (m_delegate)
        m_delegate->onStepCompleted(m_parser->getError(), this);
}
