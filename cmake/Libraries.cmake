# The libraries of this machine, gathered in one target that every layer uses.
find_package(PkgConfig REQUIRED)
pkg_check_modules(PLATFORM REQUIRED IMPORTED_TARGET
  sdl2 SDL2_image freetype2 SDL2_mixer libcurl pugixml zlib libzip fmt libsecret-1)
find_library(FRIBIDI fribidi REQUIRED)
find_package(nlohmann_json REQUIRED)

add_library(palace_libraries INTERFACE)
target_include_directories(palace_libraries INTERFACE ${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR})
target_link_libraries(palace_libraries INTERFACE PkgConfig::PLATFORM nlohmann_json::nlohmann_json ${FRIBIDI})
target_compile_options(palace_libraries INTERFACE -ffile-prefix-map=${CMAKE_SOURCE_DIR}=.)
if(PALACE_STRICT)
  target_compile_options(palace_libraries INTERFACE -Wall -Wextra -Wno-missing-field-initializers -Werror
    $<$<CXX_COMPILER_ID:GNU>:-Wshadow=local>
    $<$<CXX_COMPILER_ID:Clang>:-Wno-deprecated-declarations>)  # what precompiled library templates use inside
  if(PALACE_GROUPS)  # there every source is an included file, whose own types no other source shares all the same
    target_compile_options(palace_libraries INTERFACE $<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)
  endif()
else()
  target_compile_options(palace_libraries INTERFACE -w)  # with full optimization GCC 12 warns of what cannot be
endif()
if(PALACE_SANITIZE)
  # A null or misaligned pointer shows itself without a check at every use, which doubles each object file;
  # and a program at a fixed place starts in half the time.
  target_compile_options(palace_libraries INTERFACE -fsanitize=address,undefined -fno-sanitize=null,alignment
    -fno-sanitize-recover=undefined -fno-omit-frame-pointer -fno-pie)
  target_link_options(palace_libraries INTERFACE -fsanitize=address,undefined -no-pie)
endif()
if(PALACE_FUZZ)  # clang's libFuzzer watches which code an input reaches
  target_compile_options(palace_libraries INTERFACE -fsanitize=fuzzer-no-link)
endif()
