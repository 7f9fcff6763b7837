/*
 * Stores what the service is given; null permissions become an empty text, as a std::string can't
 * be made from null.
 */
#include "Framework/SocialNetwork/ISNSService.h"

namespace Zentik
{
void ISNSService::setDefaultPermissions(const char* permissions)
{
    m_defaultPermissions = permissions ? permissions : "";
}

void ISNSService::setDelegate(ISNSDelegate* delegate)
{
    if (delegate)
        m_delegate = delegate;
}
}
