#include "Game/Common/Util/ResourceFile.h"

#include "Game/Common/Util/QMUtils.h"

std::string locateResource(const std::string& file)
{
    const std::string path = QMUtils::getAvailableResourcePath(file);
    return path.empty() ? file : path;
}
