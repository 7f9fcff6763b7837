/*
 * Builds emitters by name. A table maps each name to a function that returns a fresh emitter, made
 * from texts of named start numbers for itself and for the prototype particle that it copies.
 * EmitterContainer asks for one when it enters the scene, and may then overwrite some of the
 * numbers before the first tick. Particle constructors also get their pictures here.
 */
#include "Framework/Graphics/SpriteTextureManager.h"
#include "Game/UI/Fx/Particles/DustEmitter.h"
#include "Game/UI/Fx/Particles/DustEmitterV2.h"
#include "Game/UI/Fx/Particles/FertilizerEmitter.h"
#include "Game/UI/Fx/Particles/FireworkEmitter.h"
#include "Game/UI/Fx/Particles/StarDustEmitter.h"

#include <string_view>

namespace
{
// Gives all four lines their numbers from the start. OutlineContainer::prepare overwrites those of
// the edges that are on, and the other lines keep these values. The text begins with a comma
// because it is appended to a list that ends without one.
constexpr const char* unsetLines = ",line1_x0:-999999,line1_y0:-999999,line1_x1:-999999,line1_y1:-999999"
                                   ",line2_x0:-999999,line2_y0:-999999,line2_x1:-999999,line2_y1:-999999"
                                   ",line3_x0:-999999,line3_y0:-999999,line3_x1:-999999,line3_y1:-999999"
                                   ",line4_x0:-999999,line4_y0:-999999,line4_x1:-999999,line4_y1:-999999";

std::unique_ptr<EmitterBase> createDust()
{
    return std::make_unique<DustEmitter>(
        "active:1,capacity:60,size:0,index:0,x:0,y:0,min_x:-100,max_x:100,min_y:-30,max_y:120,min_scale:0.2,"
        "max_scale:0.9,speed_lower_limit:0.8,speed_upper_limit:1.6,alpha_lower_limit:1,alpha_upper_limit:1,"
        "max_frame:12,min_rot_speed:-2,max_rot_speed:2,min_gray:190,max_gray:255",
        DustParticle("die:0,active:0,frame:0,frame_index:0,x:0,y:0,scale:1,rot:0,sin_rot:0,cos_rot:1,speed:0.5,"
                     "rot_speed:0,gray:255,alpha:0,alpha_limit:1,fade:0,fade_in:0.1,fade_out:0.1",
                     "dust_0.png"));
}

std::unique_ptr<EmitterBase> createDustV2()
{
    return std::make_unique<DustEmitterV2>(
        std::string("active:1,capacity:40,size:0,index:0,damp_y:32,min_scale:1.2,max_scale:1.6,speed_lower_limit:6,"
                    "speed_upper_limit:8,alpha_lower_limit:0.5,alpha_upper_limit:1,max_frame:3,min_rot_speed:-10,"
                    "max_rot_speed:10,min_gray:255,max_gray:255") +
            unsetLines,
        DustParticleV2("die:0,active:0,frame:0,frame_index:0,x:0,y:0,scale:1,rot:0,speed:0.5,rot_speed:0,gray:255,"
                       "alpha:0.5,alpha_limit:1,fade:0,fade_in:0.05,fade_out:0.05",
                       "dust_0.png"));
}

std::unique_ptr<EmitterBase> createStarDust()
{
    // Capacity counts stars alone: for each star that it counts, StarDustEmitter::emit adds a
    // streak as well.
    return std::make_unique<StarDustEmitter>(
        std::string("active:1,capacity:10,size:0,index:0,damp_y:32,min_scale:0.8,max_scale:1.6,speed_lower_limit:6,"
                    "speed_upper_limit:8,alpha_lower_limit:1,alpha_upper_limit:1,max_frame:3,min_rot_speed:-10,"
                    "max_rot_speed:10,min_gray:255,max_gray:255") +
            unsetLines,
        StarDustParticle("die:0,active:0,frame:0,frame_index:0,x:0,y:0,scale:1,rot:0,speed:0.5,rot_speed:0,gray:255,"
                         "alpha:1,alpha_limit:1,fade:0,fade_in:0.05,fade_out:0.05",
                         "star_quicken.png", "line_quicken.png"));
}

std::unique_ptr<EmitterBase> createFertilizer()
{
    return std::make_unique<FertilizerEmitter>(
        "type:0,capacity:30,size:0,index:0,x:0,y:0,min_x:-4,max_x:4,min_y:40,max_y:48,min_speed_x:-4,max_speed_x:4,"
        "min_speed_y:20,max_speed_y:36",
        FertilizerParticle("type:0,active:1,x:0,y:0,speed_x:0,speed_y:0",
                           "dt:0.3,mass:1,gravity:-9.8,half_width:50,half_height:30", "fertilizer-drop.png"));
}

std::unique_ptr<EmitterBase> createFirework()
{
    constexpr const char* cyan = "firework_cyan.png";
    constexpr const char* yellow = "firework_yellow.png";
    constexpr const char* purple = "firework_purple.png";
    constexpr const char* colors[] = {cyan, yellow, purple, cyan, yellow, purple, yellow, cyan, purple, yellow};
    // Counts the bursts of the whole program, so that one after another takes the next colour: the
    // first is cyan, the seventh yellow, and the eleventh starts again with cyan. All rays of a
    // burst copy one prototype and so share its colour.
    static size_t made = 0;
    return std::make_unique<FireworkEmitter>(
        "active:1,capacity:60,size:0,index:0,x:240,y:160,scale:1,min_dist:0,max_dist:0,particle_num:12,"
        "min_fade:0.08,max_fade:0.08,particle_alpha:1,particle_fade:0.08,delay_frame:10,delay_index:0",
        FireworkParticle("life:1,alpha:1,fade:0,x:0,y:0,rot:0", colors[made++ % std::size(colors)]));
}

constexpr struct
{
    std::string_view name;
    std::unique_ptr<EmitterBase> (*create)();
} kinds[] = {{"DustEmitter", createDust},
             {"DustEmitterV2", createDustV2},
             {"StarDustEmitter", createStarDust},
             {"FertilizerEmitter", createFertilizer},
             {"FireworkEmitter", createFirework}};
}

// The name must not be null, as it is compared as text with each entry. An unknown name gives
// null.
std::unique_ptr<EmitterBase> createEmitter(const char* name)
{
    for (const auto& kind : kinds)
        if (kind.name == name)
            return kind.create();
    return nullptr;
}

// Add has to come before query, whose result is dereferenced at once. The particles change
// opacity, scale and the like on their picture before they draw, so they get a SpriteTexture of
// their own and leave the manager's as it is.
std::shared_ptr<SpriteTexture> particlePicture(const char* name)
{
    SpriteTextureManager* const pictures = SpriteTextureManager::instance();
    pictures->add(name);
    const auto picture = std::make_shared<SpriteTexture>(*pictures->query(name));
    picture->updateBlendFunc();
    return picture;
}
