/*
 * Turns the name of a skill file into its available path, or keeps the name if there is none, and
 * loads texture sheets that way.
 */
#include "Game/Progress/Skills/Effect/SkillSheets.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"

std::string findSkillFile(const char* file)
{
    const std::string path = QMUtils::getAvailableResourcePath(file);
    return path.empty() ? file : path;
}

void loadSkillSheet(const char* sheet)
{
    getApp()->getTextureManager()->loadTextureSheetToTexSet(findSkillFile(sheet).c_str());
}
