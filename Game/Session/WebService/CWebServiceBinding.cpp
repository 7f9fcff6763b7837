/*
 * Registers CWebService with the script engine while static objects are initialized, so that
 * scripts can create requests, fill in their fields and send them. The chained calls tie script
 * names to member functions of CWebService, with Zentik::CNameValueCollection attached as a part.
 */
#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Game/Session/WebService/CWebService.h"

using engine::overload;

// Nothing reads this variable; it exists for what its initializer does. The strings are what
// scripts call, so changing one breaks scripts even though the C++ still compiles. The name
// addDataParam stands for three functions, and overload<> names the argument types because a bare
// &CWebService::addDataParam would be ambiguous. The integer overloads are not registered, which
// leaves double for numbers from scripts.
static const auto binding = engine::ScriptClass<CWebService, engine::Object>("Game", "CWebService")
                                .part<Zentik::CNameValueCollection>("CNameValueCollection")
                                .function("createWithHandler", &CWebService::createWithHandler)
                                .method("initWithUrl", &CWebService::initWithUrl)
                                .method("initWithMobile", &CWebService::initWithMobile)
                                .method("initWithMobileGateway", &CWebService::initWithMobileGateway)
                                .method("send", &CWebService::send)
                                .method("addActionParams", &CWebService::addActionParams)
                                .method("addCommonParams", &CWebService::addCommonParams)
                                .method("makeDocPostReq", &CWebService::makeDocPostReq)
                                .method("addDataParam", overload<const char*, const char*>(&CWebService::addDataParam))
                                .method("addDataParam", overload<const char*, double>(&CWebService::addDataParam))
                                .method("addDataParam", overload<const char*, bool>(&CWebService::addDataParam))
                                .method("addDataArrayParam", &CWebService::addDataArrayParam)
                                .method("addDataDictionaryParam", &CWebService::addDataDictionaryParam)
                                .method("setWillIgnoreError", &CWebService::setWillIgnoreError)
                                .method("getLuaEvent", &CWebService::getLuaEvent)
                                .method("kvMap", &CWebService::kvMap)
                                .method("isSuccess", &CWebService::isSuccess);
