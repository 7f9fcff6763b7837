/*
 * Loads one still picture for the machine, the themed one if it exists and otherwise the plain
 * one, and takes its size for the node.
 */
#include "Game/Objects/NewMachines/NewMachineNeighborView.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"

bool NewMachineNeighborView::init()
{
    const std::string plain =
        QMUtils::getDocumentResourcePath(true, m_itemId) + "/" + std::to_string(m_itemId) + "_neighbor";
    std::string file = plain + "_" + m_theme + ".png";
    if (m_theme.empty() || !QMUtils::fileExistsAtPath(file))
        file = plain + ".png";
    // Tested again because the path may by now be that of the plain picture, which can be missing
    // too.
    if (!QMUtils::fileExistsAtPath(file))
        return false;
    engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFileNameSafe(file.c_str());
    picture->setScale(engine::Director::instance()->getContentScaleFactor());
    addChild(picture);
    setContentSize(picture->getContentSize());
    return true;
}
