/** Textures that one draw call can use; every device with WebGL 2 has at least as many. */
export const TEXTURES = 16;
/** Colour matrices that one draw call can use. */
export const TONES = 8;
/** A picture number past the last texture fills the area with plain colour. */
export const PLAIN = TEXTURES;

export const vertex = `#version 300 es
layout(location = 0) in vec2 aPosition;
layout(location = 1) in vec2 aUV;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec2 aLook;

out vec2 vUV;
out vec4 vColor;
out vec2 vLook;

uniform vec2 uSize;

void main() {
  gl_Position = vec4(aPosition / uSize * vec2(2.0, -2.0) + vec2(-1.0, 1.0), 0.0, 1.0);
  vUV = aUV;
  vColor = vec4(aColor.rgb * aColor.a, aColor.a);
  vLook = aLook;
}`;

/** Shrunk pictures are taken from a finer level than usual, which keeps their lines clear. */
const FINER = '(-0.8)';

const sample = Array.from(
  { length: TEXTURES },
  (_, index) => `if (vLook.x < ${index}.5) texel = take(uTextures[${index}], across, down);`,
).join('\n  else ');

export const fragment = `#version 300 es
precision highp float;

in vec2 vUV;
in vec4 vColor;
in vec2 vLook;

out vec4 finalColor;

uniform sampler2D uTextures[${TEXTURES}];
uniform vec4 uTones[${TONES * 5}];

// The direction that is shrunk less decides: the middle of a short bar, squeezed in length alone, would else be mixed
// with its neighbours in the atlas.
vec4 take(sampler2D picture, vec2 across, vec2 down) {
  vec2 size = vec2(textureSize(picture, 0));
  float shrunk = min(length(across * size), length(down * size));
  return textureLod(picture, vUV, log2(max(shrunk, 0.01)) + ${FINER});
}

void main() {
  vec2 across = dFdx(vUV);
  vec2 down = dFdy(vUV);
  vec4 texel = vec4(1.0);
  ${sample}
  vec4 color = texel * vColor;
  int tone = int(vLook.y + 0.5);
  if (tone > 0) {
    int row = (tone - 1) * 5;
    vec4 plain = vec4(color.rgb / max(color.a, 0.001), color.a);
    vec4 toned = clamp(uTones[row + 4] + vec4(
      dot(plain, uTones[row]),
      dot(plain, uTones[row + 1]),
      dot(plain, uTones[row + 2]),
      dot(plain, uTones[row + 3])
    ), 0.0, 1.0);
    color = vec4(toned.rgb * toned.a, toned.a);
  }
  finalColor = color;
}`;
