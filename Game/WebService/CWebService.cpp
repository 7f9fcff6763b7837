#include "Game/WebService/CWebService.h"

std::string CWebService::s_qmsToken = SESSION_TOKEN;
const std::string CWebService::s_saltStr = REQUEST_SALT;
