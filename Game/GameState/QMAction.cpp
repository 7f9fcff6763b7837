/*
 * Holds the base of the saved actions, made either from a record with two texts or from a web
 * service. The bodies are NOT_BUILT_YET, and FILTER_JSON() gives an empty set.
 */
#include "Game/GameState/QMAction.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/WebService/CWebService.h"

QMAction::~QMAction() = default;

QMAction::QMAction(AreaData*, const char*, const char*)
{
    NOT_BUILT_YET;
}

QMAction::QMAction(CWebService*)
{
    NOT_BUILT_YET;
}

void QMAction::setMethodType(const char*)
{
    NOT_BUILT_YET;
}

void QMAction::addParam(const char*, int)
{
    NOT_BUILT_YET;
}

void QMAction::addParam(const char*, unsigned long)
{
    NOT_BUILT_YET;
}

void QMAction::addParam(const char*, const char*)
{
    NOT_BUILT_YET;
}

void QMAction::addParam(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void QMAction::dataToJSON(rapidjson::Document&, rapidjson::Value&)
{
    NOT_BUILT_YET;
}

void QMAction::paramToJSON(rapidjson::Document&, rapidjson::Value&, int)
{
    NOT_BUILT_YET;
}

const std::set<std::string>& QMAction::FILTER_JSON()
{
    NOT_BUILT_YET;
    // Static because a reference to it is returned; an ordinary local would be gone before the
    // caller could read it.
    static std::set<std::string> none;
    return none;
}
