/*
 * Hashes the shared word followed by the values with MD5; another order gives another token.
 */
#include "Game/Session/WebService/RequestToken.h"

#include "Game/Common/Util/GameUtil.h"

std::string requestToken(const std::string& values)
{
    return GameUtil::getMd5((REQUEST_WORD + values).c_str());
}
