/*
 * Draws ground tiles with moving water where a tileset has a mask picture, and plain ones
 * elsewhere. Initialisation loads the mask, a sine table, a ripple picture and the shader program;
 * if there is no mask, those references stay null. Each draw then chooses between the water
 * program and the base class's drawing. The program is fed from the wave clock of QMTMXTiledMap
 * and the zoom of the farm's camera.
 */
#include "Game/Farm/Map/Ground/QMTMXLayer.h"

#include "Engine/Map/MapInfo.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Ground/QMTMXTiledMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/ShaderLib.h"

#include <GLES2/gl2.h>

#include <algorithm>

using engine::Texture;
using engine::TextureCache;

namespace
{
/// Of "sea_1.png" it is "sea_m1.png". A picture without an underscore is its own mask.
std::string maskOf(const std::string& picture)
{
    // The last underscore counts, so "a_b_1.png" gives "a_b_m1.png".
    const size_t underscore = picture.rfind('_');
    return underscore == std::string::npos ? picture : std::string(picture).insert(underscore + 1, "m");
}

// Sets linear filtering and the wrap modes across and down; a null texture is skipped.
void repeat(Texture* texture, unsigned across, unsigned down)
{
    if (texture)
        texture->setParameters({GL_LINEAR, GL_LINEAR, across, down});
}

/// Ripples grow when the farm is seen from afar.
float getRippleSize()
{
    // Zoom is capped here, so the size doesn't fall below 0.05 / 0.45, about 0.11. At a zoom of
    // 0.25 it is 0.2.
    constexpr float nearest = 0.45f;
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    const float zoom = camera ? camera->getScale() / getApp()->getGraphicsContext()->adjustedScale(1) : 1;
    return 0.05f / std::min(zoom, nearest);
}
}

QMTMXLayer* QMTMXLayer::create(engine::TilesetInfo* tileset, engine::LayerInfo* layer, engine::MapInfo* map)
{
    auto* const tiles = new QMTMXLayer;
    return engine::autoreleased(tiles, tiles->initWithTilesetInfo(tileset, layer, map));
}

QMTMXLayer::QMTMXLayer() = default;
QMTMXLayer::~QMTMXLayer() = default;

bool QMTMXLayer::initWithTilesetInfo(engine::TilesetInfo* tileset, engine::LayerInfo* layer, engine::MapInfo* map)
{
    if (tileset)
    {
        TextureCache* const pictures = TextureCache::instance();
        m_base = pictures->load(tileset->picture);
        const std::string mask = maskOf(tileset->picture);
        // Without this file m_mask stays null, which is what sends draw to the base class.
        if (QMUtils::fileExistsAtPath(mask))
            m_mask = pictures->load(mask);
        if (m_mask)
        {
            m_sines = getSinTableTexture();
            m_ripples = pictures->load(QMUtils::getAvailableResourcePath("pondWater/etc/water_nor.etc.ccz"));
            repeat(m_ripples.get(), GL_MIRRORED_REPEAT, GL_MIRRORED_REPEAT);
            m_water = engine::ShaderCache::instance()->get("second_map");
        }
    }
    return TileLayer::initWithTilesetInfo(tileset, layer, map);
}

void QMTMXLayer::draw()
{
    if (getAtlas()->count() == 0)
        return;
    // The ripples and sines aren't required here, since updateShaderParams binds 0 in place of a
    // null texture.
    if (!m_water || !m_base || !m_mask)
        return TileLayer::draw();
    // The program must be current, with its uniforms set, before the atlas is drawn.
    updateShaderParams();
    const engine::BlendFunc blend = getBlendFunc();
    engine::gl::blendFunc(blend.source, blend.destination);
    getAtlas()->draw();
}

void QMTMXLayer::updateShaderParams()
{
    repeat(m_mask.get(), GL_REPEAT, GL_CLAMP_TO_EDGE);
    const std::pair<const char*, Texture*> textures[] = {{"u_textureBack", m_base.get()},
                                                         {"CC_Texture1", m_ripples.get()},
                                                         {"u_sinTable", m_sines.get()},
                                                         {"u_textureMask", m_mask.get()}};
    // OpenGL writes uniforms to the program in use, so this comes before the setters below.
    m_water->use();
    m_water->setBuiltinUniforms();
    int unit = 0;
    // The order of the array decides the texture unit: the base picture gets 0 and the mask 3.
    // Each sampler is told the unit that its texture was just bound to.
    for (const auto& [name, texture] : textures)
    {
        engine::gl::bindTexture(texture ? texture->getName() : 0, unit);
        m_water->setUniform(m_water->uniformLocation(name), unit++);
    }
    const float time = QMTMXTiledMap::getWaveTimer();
    const float picture[] = {1, 0, 0, 0};
    const float noise[] = {time * 0.00015f, getRippleSize(), 0.06f, 0};
    const float effect[] = {0.8f, 0.8f, 0, 0};
    m_water->setUniform(m_water->uniformLocation("pondTime"), time * 50);
    m_water->setUniform(m_water->uniformLocation("v_textParams"), picture, 4);
    m_water->setUniform(m_water->uniformLocation("v_noise"), noise, 4);
    m_water->setUniform(m_water->uniformLocation("v_effect"), effect, 4);
}
